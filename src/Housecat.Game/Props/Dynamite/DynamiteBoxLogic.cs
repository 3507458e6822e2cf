using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Dynamite;

/// <summary>Puts its sticks back, one by one, once all of them have gone off.</summary>
public sealed class DynamiteBoxLogic : Behaviour
{
    private const float RealSecondsBeforeRefill = 1f;
    private const float SecondsBetweenSticks = 0.5f;

    internal DynamiteLogic[] _dynamites = [];

    private DynamitePoint[] _dynamitePoints = [];
    private int _explodedDynamites;

    protected override void OnWake()
    {
        _dynamitePoints =
        [
            .. _dynamites.Select(stick => new DynamitePoint(
                stick.Transform.Parent,
                stick.Transform.LocalPosition,
                stick.Transform.LocalRotation
            )),
        ];
        foreach (var stick in _dynamites)
            stick.Exploded += CountExplosion;
    }

    protected override void OnDestroy()
    {
        foreach (var stick in _dynamites)
            stick.Exploded -= CountExplosion;
    }

    private void CountExplosion()
    {
        if (++_explodedDynamites == _dynamites.Length)
            StartRoutine(Refill());
    }

    private IEnumerator<Wait> Refill()
    {
        _explodedDynamites = 0;
        yield return Wait.RealSeconds(RealSecondsBeforeRefill);

        foreach (var (stick, point) in _dynamites.Zip(_dynamitePoints))
        {
            // A paw or a socket may have left it under another parent, where the local pose would mean another place.
            stick.Transform.SetParent(point.parent);
            stick.Transform.SetLocalPose(point.localPosition, point.localRotation);
            stick.ResetDynamite();
            yield return Wait.Seconds(SecondsBetweenSticks);
        }
    }

    private readonly record struct DynamitePoint(Transform? parent, Vector3 localPosition, Quaternion localRotation);
}
