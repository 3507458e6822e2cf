namespace Housecat.Engine.Animation.Mixing;

/// <summary>A mixer whose children lie on a line, in any order.</summary>
public sealed class LinearMixer(params (float At, Playable Child)[] children)
    : Mixer(children.Select(each => each.Child), children.Select(each => new Vector2(each.At, 0)))
{
    public float Parameter { get; set; }

    private protected override Vector2 Point => new(Parameter, 0);
}
