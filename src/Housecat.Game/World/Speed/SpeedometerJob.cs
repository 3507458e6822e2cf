using Housecat.Engine.Jobs;

namespace Housecat.Game.World.Speed;

/// <summary>
/// Measures every record against the pose sampled for it. Transforms are read only on the main thread.
/// </summary>
internal sealed class SpeedometerJob : IParallelJob
{
    public SpeedometerData[] SpeedometerDatas = [];
    public PoseSample[] Poses = [];

    /// <summary>The simulated seconds since the last measurement.</summary>
    public float FixedDeltaTime;
    public float Time;

    public void Execute(int index)
    {
        ref var data = ref SpeedometerDatas[index];
        ref readonly var pose = ref Poses[index];
        data.MeasureLinear(pose, FixedDeltaTime);
        data.MeasureDirections(pose);
        data.MeasureAngular(pose, Time);
        data.RememberPosition(pose);
        data.RememberRotation(pose, Time);
    }
}
