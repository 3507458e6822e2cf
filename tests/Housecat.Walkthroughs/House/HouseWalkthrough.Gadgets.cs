/*
 * Plays the quest tasks built on toys and machines in the house: television, radio, piano keys,
 * mole cabinet, mice, computer and memory game. GadgetStep picks a delegate by task name. The
 * longer steps read the state of the running game object, act on it through the shared Player, and
 * let time pass with Game.RunUntil, RunSeconds or RunFrames, as nothing in the scene changes
 * between calls otherwise. Several end with Game.Expect, which is given the task name and a time
 * limit.
 */
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Timing;
using Housecat.Game.Props.Computers;
using Housecat.Game.Props.Computers.Games;
using Housecat.Game.Props.MemoryGames;
using Housecat.Game.Props.MoleGames;
using Housecat.Game.Props.MouseGames;
using Housecat.Game.Props.Radios;
using Housecat.Game.Props.Televisions;
using Housecat.Game.Quests.Tasks;
using Housecat.Testing.Game;

namespace Housecat.Walkthroughs.House;

internal sealed partial class HouseWalkthrough
{
    private Action? GadgetStep(QuestTask task) =>
        task.TaskName switch
        {
            "Change the channel" => () => ChangeChannel(task),
            "Turn up the radio" => () =>
                Repeat(
                    task,
                    10,
                    () => Player.StandAt(In("Living room", 1.3f, 6.1f)),
                    () => Use(PartOf(The<Radio>(), "Volume"))
                ),
            "Give a concert" => GiveConcert,
            "Whack the moles" => () => WhackMoles(task),
            "Pop the balloons" => () =>
                Until(task, All<BurstBalloonsHintTag>(), balloon => Player.StandBy(balloon).Hit()),
            "Shoot a hoop" => () => ShootHoop(task),
            "Round up the mice" => RoundUpMice,
            "Hack the computer" => () => UnlockComputer(),
            "Outrun the dinosaur" => () => PlayRunner(task),
            "Win the memory game" => () => PlayMemory(task),
            "Spell Granny's name" => SpellName,
            _ => null,
        };

    private void ChangeChannel(QuestTask task)
    {
        // Granny may switch it off at any time.
        for (var press = 0; press < 8 && !task.IsCompleted; press++)
            PressOnRemote(Game.Scene.Require<TV>().IsTVOn ? "Channel up" : "Power");
    }

    /// <summary>From a side where nothing lies before it: cups, or somebody's dentures.</summary>
    private void PressOnRemote(string button)
    {
        Player.StandBy(Thing(button));
        Use(button);
    }

    private void GiveConcert()
    {
        // The interaction and the wait come before the typing, which gives the piano time to be
        // ready for the keys.
        Player.StandAt(In("Living room", 1.5f, 1f)).Interact(Thing("Key 7")).Wait(1);
        Type("13531");
    }

    private void WhackMoles(QuestTask task)
    {
        var cabinet = Game.Scene.Require<MoleHunter>();
        Player.StandAt(In("Hobby room", 1.2f, 1.1f)).Interact(In("Hobby room", 1.2f, 0.55f, y: 0.2f)).Wait(3);
        while (!task.IsCompleted)
        {
            // Waits for a raised mole, then lets another 0.15 pass before the click. The mole is
            // looked up again afterwards because it may have gone down meanwhile; the lookup then
            // gives null and no click is made.
            Game.RunUntil(() => cabinet._moles.Any(mole => !mole.IsPressed), withinSeconds: 5);
            Game.RunSeconds(0.15f);
            if (cabinet._moles.FirstOrDefault(mole => !mole.IsPressed) is { } raised)
                ClickAt(((Spot)raised).Centre + Vector3.Up * 0.03f);
            // The cabinet's game can end before the task completes. This leaves the loop then,
            // instead of waiting for moles that no longer come up.
            if (!cabinet.IsGameLaunched)
                return;
        }
    }

    private void ShootHoop(QuestTask task)
    {
        Take(The<BasketballHintTag>())
            .StandAt(In("Hobby room", 5, 1.9f))
            .LookAt(In("Hobby room", 5, 0.2f, y: 0.8f))
            .Wait(0.3f)
            .Throw();
        Game.Expect(task.TaskName, withinSeconds: 5);
    }

    private void RoundUpMice()
    {
        var launcher = Game.Scene.Require<MouseLauncher>();
        Player.StandAt(In("Hobby room", 3.55f, 0.75f));
        Use(Thing("Launch")).Wait(3);
        // Toys and holes are paired by position in the two arrays, the first toy with the first
        // hole.
        foreach (var (toy, hole) in launcher._mouseToys.Zip(launcher._holes))
        {
            // A mouse may hide beside the ball.
            for (var tries = 0; tries < 20 && Held != toy.SceneObject; tries++)
            {
                // Something other than the wanted mouse may have been picked up; it is thrown away
                // so that the next try starts with empty paws.
                if (Held is not null)
                    Player.Throw();
                Player.StandBy(toy, 0.55f).Interact();
            }
            // Takes the hole's X and Z but the height of the room's floor, then steps 0.6 forward,
            // so the player stands before the hole and not in it.
            Player
                .StandAt(hole.Transform.Position.WithY(In("Hobby room", 0, 0).Y) + Vector3.Forward * 0.6f)
                .Interact(hole)
                .Wait(0.5f);
        }
    }

    private TestPlayer SitAtComputer() =>
        Player.StandAt(In("Hobby room", 2.6f, 5.95f)).JumpTo(In("Hobby room", 3.2f, 6.05f));

    private void UnlockComputer()
    {
        SitAtComputer().Interact(Game.Scene.Require<ComputerLogic>()._computerCanvasGroup).Wait(1);
        Type("1957");
        Player.Press(Key.Enter).Wait(3);
    }

    private void PlayRunner(QuestTask task)
    {
        // Looked up before the computer is unlocked, when the game's object may still be inactive,
        // so the search has to include inactive ones.
        var runner = Game.Scene.Require<DinoGameLogic>(includeInactive: true);
        UnlockComputer();
        // The order matters: three times right, then Enter twice, with a pause after each so that
        // the screen can follow.
        foreach (var key in (Key[])[Key.RightArrow, Key.RightArrow, Key.RightArrow, Key.Enter, Key.Enter])
            Player.Press(key).Wait(0.35f);
        // Runs 720 frames one at a time, which is twelve seconds at 60 frames a second, so that
        // the distance is checked on every frame.
        for (var frame = 0; frame < 12 * 60; frame++)
        {
            // Jumps when an obstacle is between 0.1 and 0.2 ahead on X: a gap of 0.15 triggers it,
            // while 0.25 is too early and 0.05 is not acted on. Nothing is pressed while the
            // dinosaur is already in the air.
            if (
                !runner.IsDinoJumping
                && runner._obstacles.Any(obstacle =>
                    (obstacle.Transform.Position - runner._dino.Transform.Position).X is > 0.1f and < 0.2f
                )
            )
                Player.Press(Key.Enter);
            Game.RunFrames();
        }
        Game.Expect(task.TaskName, withinSeconds: 20);
    }

    private void PlayMemory(QuestTask task)
    {
        var (memory, lamps) = (Game.Scene.Require<MemoryGame>(), Game.Scene.FindAll<MemoryGameButton>());
        var (flashes, wasLit) = (new List<MemoryGameButton>(), (MemoryGameButton?)null);
        // Hooked in before the game is switched on, or the first flash could be missed. From then
        // on NoteFlash runs within the frames that the waits below let pass.
        Game.Runtime.Loop.On(FramePhase.Layout, NoteFlash);
        Player.StandAt(In("Hobby room", 5.25f, 2f));
        Use("On and off");
        for (var length = 1; length <= 4; length++)
        {
            Game.RunUntil(() => memory.IsWaitInput, withinSeconds: 10);
            // Round 3 replays the last three flashes noted, whatever came before them in the list.
            // The slice is a copy, so NoteFlash can add to flashes during the presses without
            // disturbing this loop.
            flashes[^length..].ForEach(lamp => Player.Interact(lamp).Wait(0.3f));
        }
        Game.Expect(task.TaskName, withinSeconds: 6);

        void NoteFlash()
        {
            // A lamp counts as lit once its green passes the midpoint between its base and bright
            // colours: with 0.2 and 0.8, anything above 0.5.
            var lit = Array.Find(
                lamps,
                lamp =>
                    !lamp.IsDestroyed && lamp.Renderer.Material.Colour.G > (lamp.baseColor.G + lamp.brightColor.G) / 2
            );
            // A flash lasts several frames but is noted only when the lit lamp changes. A dark
            // frame sets wasLit back to null, so the same lamp flashing twice is noted twice.
            if (lit is not null && lit != wasLit)
                flashes.Add(lit);
            wasLit = lit;
        }
    }

    private void SpellName()
    {
        // Reverse lays the word from its last letter: E has index 3 and goes to X 3.45, then S to
        // 3.3, O to 3.15 and R to 3.
        foreach (var (i, letter) in "ROSE".Index().Reverse())
        {
            var place = In("Hobby room", 3 + i * 0.15f, 4.4f);
            Take(Thing($"Cube {letter}"))
                .StandAt(place)
                .LookAt(place + new Vector3(0, 0.15f, 1))
                .Wait(0.5f)
                .Drop()
                .Wait(1);
        }
    }
}
