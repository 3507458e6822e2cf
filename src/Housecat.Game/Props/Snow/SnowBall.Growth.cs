using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Snow;

// From the first touch of the snow to a ball in the paw.
public sealed partial class SnowBall
{
    private const float DegreesPerMetre = 360f * 20f;
    private const float SettleTime = 0.3f;

    /// <summary>Metres of rubbing that finish it.</summary>
    internal float distanceToActive = 0.1f;

    /// <summary>The visible ball, a metre across.</summary>
    internal Transform scaleBall;
    internal float targetBallScale = 0.1f;
    internal float detectCreateGrabError = 0.003f;

    /// <summary>How quickly it follows the paw, each second.</summary>
    internal float positionOfDetectSmooth = 15f;

    /// <summary>Volume for each metre rubbed in a frame.</summary>
    internal float audioStrength = 20f;

    private readonly LoopingSound audioLoop = new();
    private SurfaceDetector? currentDetector;
    private float currentMoveDistance;

    public void StartCreate(SurfaceDetector detector)
    {
        (currentDetector, savedPos) = (detector, detector.Transform.Position);
        Transform.Position = detector.DetectSideHit.Point;
        audioLoop.Play(_audioEventSystem.SnowballFrictionLoop, Transform, volume: 0f);
    }

    /// <summary>An unfinished ball stays where it is, and can be taken up again.</summary>
    public void StopCreate()
    {
        currentDetector = null;
        audioLoop.FadeOut();
    }

    private void Grow(SurfaceDetector paw)
    {
        var travel = paw.Transform.Position - savedPos;
        savedPos = paw.Transform.Position;
        if (paw.PawStatePoser.CurrentGripAction != GripAction.Pressed)
            return;

        var progress = Scalar.InverseLerp(0f, distanceToActive, currentMoveDistance);
        var (snow, follow, moveDelta) = (paw.DetectSideHit, Time.DeltaTime * positionOfDetectSmooth, travel.Length());
        Transform.SetPose(
            Vector3.LerpClamped(Transform.Position, snow.Point, follow),
            Quaternion.SlerpClamped(Transform.Rotation, Quaternion.FromTo(Vector3.Up, snow.Normal), follow)
        );
        currentMoveDistance += moveDelta;
        scaleBall.LocalScale = new Vector3(targetBallScale * progress);
        scaleBall.LocalRotation *= Quaternion.AngleAxis(
            moveDelta * DegreesPerMetre,
            Vector3.Cross(Vector3.Up, travel.Normalized)
        );
        if (progress >= 1f)
            Finish(paw);
        audioLoop.SetVolume(Scalar.Clamp01(moveDelta * audioStrength));
    }

    private void Finish(SurfaceDetector paw)
    {
        (IsCreated, currentDelayAfterCreate) = (true, delayAfterCreate);
        OnCreate?.Invoke(this);
        surfaceMarker.SurfaceType = SurfaceType.Dynamic;
        rb.IsKinematic = false;
        collider.Enabled = true;

        // The body jumps to the paw, and the visible ball glides after it.
        var (palm, shownAt) = (paw.EndDetectPoint, scaleBall.Position);
        var side = paw.IsRightPaw ? palm.Right : -palm.Right;
        var place = palm.Position + side * (detectCreateGrabError - targetBallScale);

        // The paw is pressed into the snow, and a ball begun under it would sink through the floor.
        var snow = paw.DetectSideHit;
        Transform.Position =
            place + snow.Normal * MathF.Max(0f, defaultColliderRadius - Vector3.Dot(place - snow.Point, snow.Normal));
        scaleBall.Position = shownAt;
        scaleBall.TweenLocalPosition(Vector3.Zero, SettleTime);
        paw.Grabber.Grab(SurfaceType.Dynamic, SceneObject, speed: 0f, collider);
        Tweens.Value(0f, defaultColliderRadius, SettleTime, radius => collider.Radius = radius).For(this);
    }
}
