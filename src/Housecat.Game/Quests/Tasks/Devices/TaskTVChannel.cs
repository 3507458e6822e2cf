/*
 * Compares each channel the collector reports with the wanted index, and ends on an exact match.
 */
namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when the television shows its channel.</summary>
public sealed class TaskTVChannel : QuestTask
{
    /// <summary>From 0.</summary>
    internal int _channelIndex;

    protected override void ActivateTask() => _environmentEventCollector.OnTVChannelEnabled += CheckChannel;

    protected override void DeactivateTask() => _environmentEventCollector.OnTVChannelEnabled -= CheckChannel;

    /// <summary>
    /// With _channelIndex at 2, only the third channel ends it.
    /// </summary>
    private void CheckChannel(int channelIndex) => EndIf(channelIndex == _channelIndex);
}
