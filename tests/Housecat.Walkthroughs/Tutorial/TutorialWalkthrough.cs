/*
 * Maps each tutorial task's name to a routine that plays it with keys and mouse. A routine first
 * passes its lesson's gate, then finds its targets by component type or by name. The base class
 * runs the routine and waits for the task to complete once it returns, so most routines need no
 * such wait of their own.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Doors;
using Housecat.Game.Quests.Tasks;

namespace Housecat.Walkthroughs.Tutorial;

internal sealed class TutorialWalkthrough(TestGame game) : Walkthrough(game)
{
    protected override Action? StepFor(QuestTask task) =>
        task.TaskName switch
        {
            "Climb the tower" => Climb,
            "Jump on the table" => Jump,
            "Clear the coffee table" => Swipe,
            "Steal a snack" => Eat,
            "Sleep it off" => Sleep,
            _ => null,
        };

    public void Pass<TGate>()
        where TGate : TutorialGate
    {
        var gate = The<TGate>().Transform.Position;
        // Crosses along Z, from half a unit before the gate to half a unit beyond: a gate at Z 2
        // gives 1.5, then 2.5.
        Player.WalkTo(gate - Vector3.UnitZ * 0.5f).WalkTo(gate + Vector3.UnitZ * 0.5f, withinSeconds: 3f);
    }

    private void Climb()
    {
        Pass<ClimbLessonGate>();
        var summit = The<ClimbLessonHintTag>().Transform.Position;
        // Lines up with the summit's Y and Z first, so that the last leg runs along X alone.
        Player.WalkTo(summit with { X = 2.6f }).WalkTo(summit, within: 0.2f);
    }

    private void Jump()
    {
        Pass<JumpLessonGate>();
        var pouffe = Thing("Pouffe").Transform.Position;
        Player.WalkTo(pouffe - Vector3.UnitX * 0.6f).JumpTo(pouffe).JumpTo(The<JumpLessonHintTag>().Transform.Position);
    }

    private void Swipe()
    {
        Pass<FiguresLessonGate>();
        foreach (var figurine in All<FiguresLessonHintTag>().Reverse())
            Player.WalkTo(figurine.Transform.Position - Vector3.UnitZ * 0.45f).LookAt(figurine).Hit().Wait(1f);
        // Waits here because stepping aside comes next, and the base class checks only after that.
        Game.Expect("Clear the coffee table");
        StepAside();
    }

    private void Eat()
    {
        Pass<FishLessonGate>();
        var (lid, fish) = (The<LidLessonHintTag>(), The<FishLessonHintTag>());
        Player.WalkTo(lid, within: 0.6f).Interact(lid).Turn(right: -90f, up: 25f).Throw().LookAt(fish);
        Player.HoldUntil(Key.W, () => Game.Task("Steal a snack").IsCompleted, withinSeconds: 3f);
        StepAside();
    }

    private void Sleep()
    {
        Pass<SleepLessonGate>();
        var cushion = The<TouchPanel>();
        Player.WalkTo(cushion, within: 0.6f).HoldOn(cushion);
        // Returns only once another scene has replaced this one and the cat has landed in it.
        Game.AwaitNextScene();
    }

    private void StepAside() => Player.WalkTo(Player.Position with { X = 1.2f });
}
