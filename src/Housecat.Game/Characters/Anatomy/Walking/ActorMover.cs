using Housecat.Engine.Injection;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Anatomy.Walking;

/// <summary>How actions walk and turn an actor. Angles are half-turns, positive to the left.</summary>
public abstract class ActorMover : ActorModule, IStateDataProvider
{
    public virtual int Order => -1;

    public abstract bool CanMove { get; set; }
    public abstract float WalkingYPosition { get; }
    public abstract ActorMotionMode ActorMode { get; }
    public abstract float SpeedOverridePercentage { get; }

    [Uncalled]
    public abstract Vector3 NextPoint { get; }
    public abstract Vector3 NextTargetDirection { get; }
    public abstract bool IsRunning { get; }
    public abstract Vector3 TargetDirection { get; }

    [Uncalled]
    public abstract Vector3 CurrentDirection { get; }
    public abstract Vector3 RootPosition { get; }
    public abstract Quaternion RootRotation { get; }
    public abstract MovementType MovementType { get; }

    public override void Bind(Container container)
    {
        container.BindAs<ActorMover>(this);
        base.Bind(container);
    }

    public abstract void GetData(StateMap world);

    public abstract void SetMode(ActorMotionMode mode);

    public abstract void OverrideMovementSpeed(float percentage);

    public abstract void SetMovementSpeed(bool isRunning);

    /// <summary>Tells the animator the angle to a direction, and returns it.</summary>
    public abstract float SetDesiredPosition(Vector3 point, Vector3 direction);

    /// <summary>Steers towards a direction, and returns whether the actor faces it to within that angle.</summary>
    public abstract bool RotateTo(Vector3 direction, float eAngle);

    public bool RotateTo(Transform target, float eAngle) =>
        RotateTo((target.Position - RootPosition).Normalized.ToXZPlane(), eAngle);

    public abstract bool IsArrived();

    public abstract void StartMoving();

    public abstract void StopMoving();

    public abstract void StartInPlaceMoving();

    public abstract void StopInPlaceMoving();

    /// <summary>Steers along the locator's path for one physics step.</summary>
    public abstract void MoveByPath();

    /// <summary>Puts the body somewhere, and lets the animation carry on from there.</summary>
    public abstract void PlaceAt(Vector3 position);

    /// <summary>Slides the body to a pose during a part of an animator state.</summary>
    public abstract void MatchRootTarget(
        int stateHash,
        Vector3 position,
        Quaternion rotation,
        float startNormalizedTime,
        float endNormalizedTime
    );
}
