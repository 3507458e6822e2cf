using Housecat.Engine.Jobs;

namespace Housecat.Toolkit.Ropes;

/// <summary>Where the particles were, part of the way through their last step.</summary>
public readonly struct InterpolatePositionsJob(
    NativeRope rope,
    Vector3[] output,
    float timeSinceFixedUpdate,
    float invDeltaTime
) : IJob
{
    public void Execute()
    {
        for (var i = 0; i < output.Length; i++)
            output[i] = Vector3.Lerp(rope.prevPositions[i], rope.positions[i], timeSinceFixedUpdate * invDeltaTime);
    }
}

/// <summary>Where they will be if they keep going.</summary>
public readonly struct ExtrapolatePositionsJob(
    NativeRope rope,
    Vector3[] output,
    float timeSinceFixedUpdate,
    float invDeltaTime
) : IJob
{
    public void Execute() =>
        new InterpolatePositionsJob(rope, output, 1 + timeSinceFixedUpdate * invDeltaTime, 1).Execute();
}
