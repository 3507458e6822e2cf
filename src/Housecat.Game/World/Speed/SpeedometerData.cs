/*
 * Works out an object's speeds from its last pose and the present one. SpeedometerJob first calls
 * the three Measure methods, which all need the old pose, and only then the two Remember methods,
 * which overwrite it. Remembering earlier would make every movement look like none.
 */
using Housecat.Engine.Maths;

namespace Housecat.Game.World.Speed;

/// <summary>One object's last pose, and the speeds measured from it: metres and degrees a second.</summary>
internal struct SpeedometerData
{
    /// <summary>
    /// Square metres: a move of less than 0.01 millimetres counts as standing still.
    /// </summary>
    private const float StillDistanceSquared = 1e-10f;
    /// <summary>
    /// The dot product is the cosine of half the turn, so turns below about 0.16 degrees count as
    /// none.
    /// </summary>
    private const float StillRotationDot = 0.999999f;

    public float PreviousTime;
    public Vector3 PreviousWorldPosition;
    public Vector3 PreviousLocalPosition;
    public Quaternion PreviousWorldRotation;
    public Quaternion PreviousLocalRotation;
    public float WorldLinearSpeed;
    public float LocalLinearSpeed;
    public float WorldAngularSpeed;
    public float LocalAngularSpeed;
    public Vector3 WorldDirection;
    public Vector3 LocalDirection;

    /// <summary>
    /// The speeds and directions stay zero, as there is no earlier pose to measure from.
    /// </summary>
    public SpeedometerData(in PoseSample pose, float time)
    {
        RememberPosition(pose);
        RememberRotation(pose, time);
    }

    /// <summary>Returns whether the object moved.</summary>
    public bool MeasureLinear(in PoseSample pose, float seconds)
    {
        // Movement in the world decides for both speeds, so the local one is zero too while the
        // object stays put in the world. A move of 0.05 metres in 0.02 seconds gives 2.5; the
        // seconds must be above zero.
        var hasMoved = Vector3.DistanceSquared(pose.WorldPosition, PreviousWorldPosition) >= StillDistanceSquared;
        WorldLinearSpeed = hasMoved ? Vector3.Distance(pose.WorldPosition, PreviousWorldPosition) / seconds : 0f;
        LocalLinearSpeed = hasMoved ? Vector3.Distance(pose.LocalPosition, PreviousLocalPosition) / seconds : 0f;
        return hasMoved;
    }

    public void MeasureDirections(in PoseSample pose)
    {
        WorldDirection = (pose.WorldPosition - PreviousWorldPosition).Normalized;
        LocalDirection = (pose.LocalPosition - PreviousLocalPosition).Normalized;
    }

    /// <summary>Returns whether the object turned.</summary>
    public bool MeasureAngular(in PoseSample pose, float time)
    {
        // A quaternion and its negative are the same rotation, hence the absolute value.
        var hasTurned = MathF.Abs(Quaternion.Dot(pose.WorldRotation, PreviousWorldRotation)) <= StillRotationDot;
        // Unlike the linear speeds, this divides by the time since the rotation was last
        // remembered, and a span of zero gives speed zero.
        var seconds = time - PreviousTime;
        var isMeasurable = hasTurned && seconds > 0f;
        WorldAngularSpeed = isMeasurable ? DegreesBetween(PreviousWorldRotation, pose.WorldRotation) / seconds : 0f;
        LocalAngularSpeed = isMeasurable ? DegreesBetween(PreviousLocalRotation, pose.LocalRotation) / seconds : 0f;
        return hasTurned;
    }

    public void RememberPosition(in PoseSample pose) =>
        (PreviousWorldPosition, PreviousLocalPosition) = (pose.WorldPosition, pose.LocalPosition);

    public void RememberRotation(in PoseSample pose, float time) =>
        (PreviousWorldRotation, PreviousLocalRotation, PreviousTime) = (pose.WorldRotation, pose.LocalRotation, time);

    // The arc tangent keeps its precision for the small turn of one frame, where an arc cosine loses it.
    private static float DegreesBetween(Quaternion from, Quaternion to)
    {
        // The vector part is as long as the sine of half the turn, and W is its cosine. Dropping
        // the sign of W takes the shorter way round: 190 degrees comes out as 170.
        var turn = to * Quaternion.Conjugate(from);
        return float.RadiansToDegrees(
            2f * MathF.Atan2(new Vector3(turn.X, turn.Y, turn.Z).Length(), MathF.Abs(turn.W))
        );
    }
}
