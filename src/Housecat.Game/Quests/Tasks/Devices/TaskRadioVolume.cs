namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when the radio is turned to about its volume.</summary>
public sealed class TaskRadioVolume : QuestTask
{
    private const float Tolerance = 0.05f;

    /// <summary>0 to 1.</summary>
    internal float _targetVolume;

    protected override void ActivateTask() => _environmentEventCollector.OnRadioVolumeChanged += CheckVolume;

    protected override void DeactivateTask() => _environmentEventCollector.OnRadioVolumeChanged -= CheckVolume;

    private void CheckVolume(float volume) =>
        EndIf(volume >= _targetVolume - Tolerance && volume <= _targetVolume + Tolerance);
}
