using Housecat.Engine.Physics.Articulations;

namespace Housecat.Game.World.Activity;

/// <summary>What a link of a sleeping prop needs to wake as it was.</summary>
internal sealed class ArticulationData(ArticulationBody body)
{
    private readonly List<float> _positions = [];
    private readonly List<float> _velocities = [];
    private (ArticulationDrive X, ArticulationDrive Y, ArticulationDrive Z) _drives;

    /// <summary>At its first sleep. A link that was off then is left alone for good.</summary>
    public bool WasActive { get; } = body.Enabled;

    public void Save()
    {
        _drives = (body.XDrive, body.YDrive, body.ZDrive);
        _positions.Clear();
        _velocities.Clear();
        if (!body.IsRoot)
            return;

        body.GetJointPositions(_positions);
        body.GetJointVelocities(_velocities);
    }

    public void Restore()
    {
        if (body.IsRoot && _positions.Count > 0)
        {
            body.SetJointPositions(_positions);
            body.SetJointVelocities(_velocities);
        }

        (body.XDrive, body.YDrive, body.ZDrive) = _drives;
    }
}
