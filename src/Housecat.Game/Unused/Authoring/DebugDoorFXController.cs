using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.CatHoles;

namespace Housecat.Game.Unused.Authoring;

/// <summary>A set-up aid: clips some renderers' materials round itself, as a hole does its curtain.</summary>
public sealed class DebugDoorFXController : Component
{
    internal Renderer[] renderers = [];

    public void UpdateMaterials() =>
        SphereClipping.Apply(renderers.SelectMany(renderer => renderer.SharedMaterials), Transform.Position);
}
