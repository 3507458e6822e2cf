using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Blenders;

/// <summary>The colour that a thing gives to a blender's spray and juice.</summary>
public sealed class BlendableColor : Component
{
    internal Colour color = Colour.White;

    public Colour Color => color;
}
