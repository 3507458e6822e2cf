using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Pranks.Hair;

/// <summary>A clamp, which restyles the hair that it is pushed into.</summary>
public sealed class HairClampWearing : Component
{
    public Texture Texture;
}
