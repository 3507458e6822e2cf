/*
 * Turns side touches of paws on a snow surface into growing snowballs. A touch reaches StartBall
 * through the SurfaceMarker, which resumes an unfinished ball or takes one from the pool; the end
 * of the touch reaches StopBall. Between the two calls touchDetectors ties the paw to its ball,
 * while snowBalls remembers the balls started here so that they can be found again. Separately, a
 * fridge's temperature moves the snow along a slide built from two points on waking.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Fridges;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Snow;

/// <summary>Snow on which the side of a paw starts a snowball.</summary>
public sealed class SnowCover : Behaviour, IMoveableByFridgeTemperature
{
    /// <summary>Metres within which a touch takes up an unfinished ball again.</summary>
    [SetByContent]
    internal float detectNotCreatedBallRadius = 0.03f;
    internal Transform hidePoint;
    internal Transform showPoint;

    [SetByContent]
    internal float showHideSpeed = 1f;

    /// <summary>
    /// Finished and killed balls stay in here, and UnfinishedBallAt passes over them. As a set it
    /// takes a ball that is started again without a second entry.
    /// </summary>
    private readonly HashSet<SnowBall> snowBalls = [];
    private readonly Dictionary<SurfaceDetector, SnowBall> touchDetectors = [];
    private SurfaceMarker surfaceMarker;
    private SnowballPool snowballPool;
    private FrostSlide _slide;

    public event Action<SnowBall>? OnSnowCoverTouch;
    public event Action<SnowBall>? OnSnowCoverUntouch;

    public bool CanMoveByFridgeTemperature => true;

    public void OnChangeFridgeTemperature(float temperatureStep) =>
        Transform.Position = _slide.Step(temperatureStep, showHideSpeed * Time.DeltaTime);

    protected override void OnWake()
    {
        (surfaceMarker, snowballPool) = (Require<SurfaceMarker>(), Scene.Require<SnowballPool>());
        _slide = new(hidePoint.Position, showPoint.Position);
    }

    protected override void OnEnable()
    {
        surfaceMarker.OnSurfaceSideTouch += StartBall;
        surfaceMarker.OnSurfaceSideDeTouch += StopBall;
    }

    protected override void OnDisable()
    {
        surfaceMarker.OnSurfaceSideTouch -= StartBall;
        surfaceMarker.OnSurfaceSideDeTouch -= StopBall;
    }

    private void StartBall(SurfaceDetector paw, SurfaceMarker marker)
    {
        // A repeated touch would otherwise overwrite the paw's entry, and StopBall could no longer
        // reach the first ball.
        if (touchDetectors.ContainsKey(paw))
            return;
        var ball = UnfinishedBallAt(paw.DetectSideHit.Point) ?? snowballPool.GetSnowBall();
        ball.StartCreate(paw);
        touchDetectors[paw] = ball;
        snowBalls.Add(ball);
        OnSnowCoverTouch?.Invoke(ball);
    }

    private void StopBall(SurfaceDetector paw, SurfaceMarker marker)
    {
        if (!touchDetectors.Remove(paw, out var ball))
            return;
        ball.StopCreate();
        OnSnowCoverUntouch?.Invoke(ball);
    }

    private SnowBall? UnfinishedBallAt(Vector3 point)
    {
        // Starting at the radius makes it the cut-off as well: with 0.03, balls at 0.025 and 0.01
        // m give the one at 0.01, and a lone ball at 0.04 gives null.
        var (nearest, least) = ((SnowBall?)null, detectNotCreatedBallRadius);
        foreach (var ball in snowBalls)
        {
            var distance = Vector3.Distance(ball.Transform.Position, point);
            if (ball is { IsCreated: false, IsKilled: false } && distance <= least)
                (nearest, least) = (ball, distance);
        }
        return nearest;
    }
}
