using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Ropes;

/// <summary>
/// Stretches its object, modelled one metre long along +Z, to reach a moving end: a rope, a rubber band.
/// </summary>
public sealed class StretchedCord : Behaviour
{
    internal Transform _end;

    private int? _seenVersion;

    protected override void OnBeforeRender()
    {
        if (_seenVersion == _end.Version)
            return;

        _seenVersion = _end.Version;
        var reach = _end.Position - Transform.Position;
        Transform.Rotation = Quaternion.FromTo(Vector3.Forward, reach);
        Transform.LocalScale = new Vector3(1f, 1f, reach.Length());
    }
}
