using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Core.Transitions;

/// <summary>A set-up aid: clips some renderers' materials round itself, as a hole does its curtain.</summary>
public sealed class DebugDoorFXController : Component
{
    internal Renderer[] renderers = [];

    public void UpdateMaterials() =>
        SphereClipping.Apply(renderers.SelectMany(renderer => renderer.SharedMaterials), Transform.Position);
}
