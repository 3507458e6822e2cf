using Housecat.Game.Props.Pianos;

namespace Housecat.Game.Quests.Tasks.Games;

/// <summary>
/// Ends when its tones are played in order. A wrong key starts the melody over, and is not its first tone.
/// </summary>
public sealed class TaskPianoMelody : QuestTask
{
    internal List<KeyTone> _melody = [];

    private int _played;

    public override void StartOver() => _played = 0;

    protected override void ActivateTask() => _environmentEventCollector.OnPianoKeyPressed += CheckMelody;

    protected override void DeactivateTask() => _environmentEventCollector.OnPianoKeyPressed -= CheckMelody;

    private void CheckMelody(PianoKey key)
    {
        if (_played == _melody.Count)
            return;
        _played = key.KeyTone == _melody[_played] ? _played + 1 : 0;
        EndIf(_played == _melody.Count);
    }
}
