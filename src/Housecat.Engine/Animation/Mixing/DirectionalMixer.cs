namespace Housecat.Engine.Animation.Mixing;

/// <summary>A mixer whose children lie on a plane, usually one for each direction of travel.</summary>
public sealed class DirectionalMixer(params (float X, float Y, Playable Child)[] children)
    : Mixer(children.Select(each => each.Child), children.Select(each => new Vector2(each.X, each.Y)))
{
    public Vector2 Parameter { get; set; }

    private protected override Vector2 Point => Parameter;
}
