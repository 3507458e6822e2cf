/*
 * Plays small games from start to finish in simulated scenes: moles, mice, flashing lamps, letter
 * cubes and a jigsaw. Except for the memory game's switch-off test, each test pairs the device
 * with a quest task, acts through the player and then reads both the device's state and the
 * quest's. Timing is part of the play: actions wait for a device state or for some seconds to pass
 * before the next check.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Timing;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Jigsaws;
using Housecat.Game.Props.MemoryGames;
using Housecat.Game.Props.MoleGames;
using Housecat.Game.Props.MouseGames;
using Housecat.Game.Props.SmartCubes;
using Housecat.Game.Quests.Awards;
using Housecat.Game.Quests.ScenePoints.Attaching;
using Housecat.Game.Quests.Story;
using Housecat.Game.Quests.Tasks.Attaching;
using Housecat.Game.Quests.Tasks.Games;
using Housecat.Game.Tests.Interaction;

namespace Housecat.Game.Tests.Props;

public sealed class MiniGameTests
{
    [Fact]
    public void Only_clicked_moles_score_and_the_close_up_and_the_music_end_with_the_time()
    {
        var task = new TaskMoleGame { _moleCount = 5 };
        using var game = DeviceGames.With(scene => scene.Put(MoleCabinets.Arcade(seconds: 25), 0, 0, 0.8f), task);
        var (cabinet, music) = (
            game.Scene.Require<MoleHunter>(),
            game.Hear(sounds => sounds.ActiveGamesMusicMolesLoop)
        );
        game.Player.Interact(new Vector3(0, 0.2f, 0.55f)).Wait(6);
        // IsGameLaunched is already true here, before the start button is worked, so it does not
        // show that moles are running.
        Assert.Equal((true, 0), (cabinet.IsGameLaunched, cabinet.Score));
        cabinet._startButton.ChangeStateController(1);

        for (var hit = 1; hit <= 5; hit++)
        {
            // Waiting for all moles down and then for one up gives each pass a fresh mole, not the
            // one just hit.
            game.RunUntil(() => cabinet._moles.All(mole => mole.IsPressed), withinSeconds: 5);
            game.RunUntil(() => cabinet._moles.Any(mole => !mole.IsPressed), withinSeconds: 3);
            game.RunSeconds(0.15f);
            game.ClickAt(
                DeviceGames.MiddleOf(cabinet._moles.First(mole => !mole.IsPressed).SceneObject) + Vector3.Up * 0.03f
            );
            game.RunSeconds(0.2f);
            // The exact text pins one point per click: after the third hit it must read 3, not
            // more.
            Assert.Equal($"得分: {hit}", cabinet._scoreText.Text);
        }
        Assert.True(task.IsCompleted);

        game.RunUntil(() => game.Player.Movement.Enabled, withinSeconds: 20);
        game.RunSeconds(3);
        Assert.Equal(
            (false, "00:00", false),
            (cabinet.IsGameLaunched, cabinet._timerText.Text, music.Single().IsPlaying)
        );
        game.Player.Interact().Wait(1);
        Assert.Equal((true, 0), (cabinet.IsGameLaunched, cabinet.Score));
    }

    [Fact]
    public void Mice_left_running_are_fetched_home_without_a_win_and_carried_home_they_win()
    {
        var task = new TaskMouseGame();
        using var game = DeviceGames.With(scene => scene.Put(MouseLaunchers.Cheese(seconds: 8), 0, 0, 0.7f), task);
        var launcher = game.Scene.Require<MouseLauncher>();
        game.Player.StandAt(new(0.6f, 0, 0.4f));
        game.Use("Launch");
        game.RunSeconds(6);
        Assert.All(
            launcher._mouseToys,
            toy => Assert.InRange(Vector3.Distance(toy.Transform.Position, launcher.Transform.Position), 0.25f, 8)
        );
        // Six seconds and four more outlast the 8 second round, so the launcher has had to bring
        // the mice back itself, which must not count as a win.
        game.RunSeconds(4);
        Assert.True(!launcher.IsGameStarted && !task.IsCompleted && launcher._holes.All(hole => hole.IsHoleBusy));
        Assert.InRange(launcher._border.JointPosition[0], -0.05f, 0.05f);

        // A long round leaves time to carry the mice back by hand before the launcher fetches
        // them.
        launcher._timeForRound = 90;
        game.Use("Launch");
        game.RunSeconds(3);
        // Each pass fills the last free hole, and the check on IsHoleBusy at its end stops the
        // loop from running forever if a toy fails to go in.
        while (Array.FindLast(launcher._holes, hole => !hole.IsHoleBusy) is { } hole)
        {
            var toy = launcher._mouseToys.First(toy => !toy.IsInHole);
            // A toy on the move can slip a grab, so up to 12 tries are made; if all miss, Held is
            // null and the next line throws.
            for (var attempt = 0; attempt < 12 && game.Held is null; attempt++)
                game.Player.StandBy(toy, distance: 0.6f).Interact();
            Assert.False(game.Held!.Require<MouseToy>().IsEnabled);
            game.Player.StandAt(hole.Transform.Position with { Y = 0, Z = 0.1f }).Interact(hole).Wait(0.5f);
            Assert.True(hole.IsHoleBusy);
        }
        Assert.True(task.IsCompleted && !launcher.IsGameStarted);
    }

    [Fact]
    public void Repeating_the_flashes_wins_a_prize_a_slip_starts_over_and_the_lid_must_be_shut_to_go_on()
    {
        var task = new TaskMemoryGame();
        using var game = DeviceGames.With(scene => scene.Put(MemoryGames.Tabletop(steps: 3), 0, 0, 0.5f), task);
        var memory = game.Scene.Require<MemoryGame>();
        var lamps = game.Scene.FindAll<MemoryGameButton>();
        var (flashes, wasLit) = (new List<string>(), (MemoryGameButton?)null);
        game.Runtime.Loop.On(FramePhase.Layout, NoteFlash);
        game.Use("On and off");

        game.Use(Watch(1));
        // Answers the two-flash round with a wrong first colour, which must send the game back to
        // one flash.
        game.Use(Watch(2)[0] == "Red" ? "Blue" : "Red");
        for (var length = 1; length <= 3; length++)
        {
            Assert.False(task.IsCompleted);
            game.Use(Watch(length));
        }
        game.RunSeconds(5);
        Assert.True(task.IsCompleted && memory.IsCapOpen);
        Assert.InRange(game.Scene.Require<Edible>().Transform.Position.Y, -0.01f, 0.08f);

        game.Use("Lid");
        game.Use(Watch(4));
        Assert.Single(memory._prizes);

        string[] Watch(int length)
        {
            game.RunUntil(() => memory.IsWaitInput, withinSeconds: 5);
            return [.. flashes[^length..]];
        }

        void NoteFlash()
        {
            // A lamp counts as lit once its green passes the midpoint between base and bright:
            // with 0.2 and 0.8 that is anything above 0.5.
            var lit = Array.Find(
                lamps,
                lamp => lamp.Renderer.Material.Colour.G > (lamp.baseColor.G + lamp.brightColor.G) / 2
            );
            if (lit is not null && lit != wasLit)
                flashes.Add(lit.SceneObject.Name);
            wasLit = lit;
        }
    }

    [Fact]
    public void Switched_off_while_it_waits_the_memory_game_goes_dark_and_takes_no_answer()
    {
        using var game = DeviceGames.With(scene => scene.Put(MemoryGames.Tabletop(steps: 3), 0, 0, 0.5f));
        var memory = game.Scene.Require<MemoryGame>();
        game.Use("On and off");
        game.RunUntil(() => memory.IsWaitInput, withinSeconds: 5);

        // Red is pressed after the switch, so the press reaches a game that is already off.
        game.Use("On and off", "Red");
        game.RunSeconds(0.2f);

        Assert.False(memory.IsWaitInput);
        Assert.All(
            game.Scene.FindAll<MemoryGameButton>(),
            lamp => Assert.Equal(lamp.OffColor.G, lamp.Renderer.Material.Colour.G, 0.01f)
        );
    }

    [Fact]
    public void Cubes_set_down_in_order_spell_the_word_and_a_gap_withdraws_the_rest()
    {
        var task = new TaskMakeSmartCubeWordTag { SubTaskCount = 1 };
        using var game = DeviceGames.With(scene => scene.Put(SmartCubes.Jumbled("CAT"), 0, 0, -1), task);
        var cubes = "CAT".Select(letter => game.Thing($"Cube {letter}").Get<SmartCube>()).ToArray();
        // Laid from the last letter to the first: T at x = 0.3, A at 0.15, C at 0. The word can be
        // complete only when C closes it, hence the check that the task is still open before each
        // cube.
        foreach (var i in new[] { 2, 1, 0 })
        {
            Assert.False(task.IsCompleted);
            game.Player.StandBy(cubes[i]).Interact();
            game.Player.StandAt(new(i * 0.15f, 0, 1))
                .LookAt(new Vector3(i * 0.15f, 0.15f, 2))
                .Wait(0.5f)
                .Drop()
                .Wait(1);
        }
        Assert.True(task.IsCompleted);

        game.Player.LookAt(cubes[1]).Interact().Hold(Key.S, 0.5f);
        // Taking A away leaves C with its one approved chain, while T loses its own although it
        // has not been picked up.
        Assert.Equal([1, 0, 0], cubes.Select(cube => cube.ApprovedChainQuests.Count));
    }

    [Fact]
    public void Jigsaw_pieces_are_saved_one_by_one_and_are_back_in_place_after_a_reload()
    {
        // Made outside the quest factory because the checks read its StateIndex before and after
        // the reload.
        var row = new ScenePointUpdatePuzzle { _attacherTags = [typeof(PuzzleSocket)], rawIndex = 1 };
        using var game = new CatGame(
            scene => scene.Put(Jigsaws.Board(), 0, 0, 1.5f),
            quests: () =>
            {
                var quests = QuestContainer.Create(SceneType.GrannyHouseScene, isStory: false);
                new SceneObject("Row", quests.ScenePointsParent).Add(row);
                // The award shares the task's scene object and points at row, which ties a placed
                // piece to the row's state.
                new SceneObject("Task", quests.SideTasksParent)
                    .Add(
                        new TaskPuzzleAttachingByTag
                        {
                            _puzzleTags = [typeof(PuzzlePanel)],
                            rawIndex = 1,
                            IsCycled = true,
                        }
                    )
                    .SceneObject.Add(new AwardPuzzleChangeScenePointState { _scenePoint = row });
                return [quests];
            }
        );
        foreach (var i in new[] { 3, 5 })
        {
            game.Player.StandBy(game.Thing($"Piece {i}").SceneObject).Interact();
            game.Player.StandBy(game.Thing($"Place {i}").SceneObject).Interact().Wait(1);
        }
        Assert.Equal(101, row.StateIndex);

        game.Reload();
        game.Player.Ready().Wait(2);
        // Only places 3 and 5 were filled, so only those positions in the list are true.
        Assert.Equal(
            [false, false, false, true, false, true],
            Enumerable.Range(0, 6).Select(i => game.Thing($"Place {i}").Get<ArticulationAttacher>().IsKeyAttached)
        );
        Assert.Equal(101, row.StateIndex);
    }
}
