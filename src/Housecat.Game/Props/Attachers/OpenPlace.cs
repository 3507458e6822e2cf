using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Attachers;

/// <summary>
/// A place for any number of things with that component, such as a bin, a hob or a board. They fall the last bit.
/// </summary>
public sealed class OpenPlace<TThing> : PartPlace<TThing>
    where TThing : Component
{
    /// <summary>Metres by which the aim may miss.</summary>
    internal float _radius = 0.2f;

    /// <summary>Metres above it that things fall from.</summary>
    internal float _height = 0.1f;

    /// <summary>Metres from the middle that they land, so that several don't pile up.</summary>
    internal float _spread;

    /// <summary>False while a door shuts it off.</summary>
    internal Func<bool> _isOpen = () => true;

    public override float AimRadius => _radius;

    protected override TThing? Part =>
        Held<TThing>() is { } thing && !Transform.IsWithin(thing.Transform) && _isOpen() ? thing : null;

    protected override void Take(TThing part)
    {
        var aside = Quaternion.Euler(0f, Random.Range(0f, 360f), 0f) * Vector3.Forward * _spread;
        Lay(part, Transform.Position + Vector3.Up * _height + aside);
    }
}
