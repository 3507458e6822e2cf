using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;

namespace Housecat.Game.Tests.Characters.Anatomy;

/// <summary>Takes a few steps, then makes its effects true on the blackboard.</summary>
internal sealed class ScriptedAction : CharacterAction
{
    public List<string> Diary { get; init; } = [];

    public Func<IEnumerator<Wait>> Work { get; init; } = () => StandardRoutines.WaitForSeconds(0.05f);

    protected override void OnActionBegin() => Diary.Add($"begin {SceneObject.Name}");

    protected override IEnumerator<Wait> OnPerformAction()
    {
        yield return Wait.For(Work());
        foreach (var (key, value) in effects)
            Blackboard.SetValue(key, value > 0);
    }

    protected override void OnCompleteAction(bool success) =>
        Diary.Add($"{(success ? "end" : "drop")} {SceneObject.Name}");
}
