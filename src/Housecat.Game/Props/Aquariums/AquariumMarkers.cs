using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Aquariums;

/// <summary>Beside a paw's collider: the renderers to tint while that is in the water.</summary>
public sealed class AquariumPawsBridge : Component
{
    public Renderer[] Renderers = [];
}

/// <summary>Beside the marker of a thing that the water never tints.</summary>
public sealed class AquariumTintIgnoreMarker : Component;
