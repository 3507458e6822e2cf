/*
 * Switches the television's sound by the configured state, where any value but Enabled mutes it.
 */
using Housecat.Game.Props.Televisions;

namespace Housecat.Game.Quests.Awards;

public enum TVVolumeState
{
    Enabled = 0,
    Disabled = 1,
}

/// <summary>Mutes the television, or lifts that.</summary>
public sealed class AwardEnableVolumeTV : SceneObjectAward<TV>
{
    /// <summary>
    /// Left unset it is 0, Enabled, so the award lifts the mute.
    /// </summary>
    internal TVVolumeState _awardVolumeState;

    protected override void Grant(TV target)
    {
        if (_awardVolumeState == TVVolumeState.Enabled)
            target.EnableVolume();
        else
            target.DisableVolume();
    }
}
