using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.UI;
using Housecat.Game.Events;
using Housecat.Game.Props.Computers;
using Housecat.Game.Props.Computers.Games;
using Housecat.Game.Props.Computers.Screens;
using Housecat.Game.Quests.Tasks.Devices;
using Housecat.Game.Quests.Tasks.Games;

namespace Housecat.Game.Tests.Props;

public sealed class ComputerTests : IDisposable
{
    private static readonly Quaternion Facing = Quaternion.Euler(0, 90, 0);

    private readonly TaskUnblockPC _unlock = new();
    private readonly TaskDinoGameFinish _run = new() { _scoreToFinish = 100 };
    private readonly CatGame _game;
    private readonly ComputerLogic _computer;

    public ComputerTests()
    {
        _game = DeviceGames.With(
            scene => scene.Spawn(Computers.Desktop(), Facing * new Vector3(0, 0, 0.6f), Facing),
            _unlock,
            _run
        );
        _computer = _game.Scene.Require<ComputerLogic>();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Typing_unlocks_it_but_only_in_the_close_up_and_it_sleeps_when_left_alone()
    {
        _game.Type("1");
        Assert.True(_computer.IsComputerSleeping);
        SitDown();

        _game.Type("123456789");
        Assert.Equal("1234567", _computer._passwordPanel._textInput.Typed);
        _game.Tap(Key.Enter);
        _game.RunSeconds(0.2f);
        Assert.Equal(("Access denied", false), (_computer._passwordPanel._resultText.Text, _unlock.IsCompleted));

        _game.Type("1");
        _game.RunSeconds(1.5f);
        _game.Type("19588");
        _game.Tap(Key.Backspace);
        _game.ClickOn("Key backspace");
        _game.ClickOn("Key 7");
        _game.Player.Click(_computer._passwordPanel._accessButton).Wait(2);
        Assert.True(_unlock.IsCompleted);
        Assert.False(_computer._passwordPanel.IsOpen);
        Assert.Equal(Vector3.Zero, _computer._welcomeScreen.LocalScale);

        _game.Player.Drop().Wait(60);
        Assert.True(_computer.IsComputerSleeping);
        Assert.True(_game.Runtime.Input.IsPointerCaptured);
    }

    [Fact]
    public void A_cat_that_stands_on_its_keys_can_type_with_them()
    {
        var key = _game.Scene.FindNamed("Key 7")!.Transform;
        _game.Player.StandAt(key.Position + Vector3.Up * 0.01f).Wait(1);
        SitDown();

        _game.Type("1957");
        Assert.Equal("1957", _computer._passwordPanel._textInput.Typed);
    }

    [Fact]
    public void One_that_was_unlocked_before_the_task_counts()
    {
        Unlock();
        var late = new TaskUnblockPC();
        _game.Start(late);
        Assert.True(late.IsCompleted);
    }

    [Fact]
    public void A_zipped_folder_opens_after_its_own_password_and_its_pictures_can_be_leafed_through()
    {
        var viewer = _computer._imageViewer;
        Unlock();
        _game.ClickOn("Photos");
        _game.Tap(Key.RightArrow);
        _game.ClickOn("Next");
        _game.ClickOn("Next");
        _game.ClickOn("Secret");
        Assert.Equal((true, 2, false), (viewer.IsOpen, viewer.CurrentImageIndex, _computer._passwordPanel.IsOpen));
        _game.ClickOn("Back");

        _game.ClickOn("Secret");
        Enter("1957");
        Assert.False(viewer.IsOpen);
        Enter("42");
        _game.ClickOn("Secret");
        Assert.Equal((true, "Secret"), (viewer.IsOpen, viewer._contentNameText.Text));
        Assert.Equal(
            2,
            viewer._imageContainer.SceneObject.GetAllInChildren<Image>().Count(image => image.Sprite is not null)
        );
    }

    [Fact]
    public void The_runner_dies_at_the_first_obstacle_unless_it_jumps_also_after_being_closed_in_mid_run()
    {
        var scores = new List<int>();
        _game.Service<EnvironmentEventCollector>().OnDinoGameEnd += scores.Add;
        var runner = (DinoGameLogic)_computer._gamePlayer._dinoGame;
        Unlock();
        _computer._gamePlayer.OpenGame(SpecialsContentType.PronFolder);
        Assert.False(_computer._gamePlayer.IsOpen);

        _game.Tap(Key.RightArrow, Key.RightArrow, Key.RightArrow, Key.Enter, Key.Enter);
        _game.RunUntil(() => scores.Count == 1, withinSeconds: 7);
        Assert.InRange(scores[0], 33, 47);
        _game.RunSeconds(2.2f);
        _game.Tap(Key.Enter);
        _game.RunSeconds(1.5f);
        _game.ClickOn("Back");

        _game.ClickOn("Dino Run");
        _game.Tap(Key.Enter);
        for (var frame = 0; frame < 12 * 60; frame++)
        {
            if (!runner.IsDinoJumping && runner._obstacles.Any(IsJustAhead))
                _game.Player.Press(Key.Enter);
            _game.RunFrames();
        }
        Assert.True(runner.IsGameStarted);
        _game.RunUntil(() => _run.IsCompleted, withinSeconds: 20);

        bool IsJustAhead(Panel obstacle) =>
            Vector3.Dot(obstacle.Transform.Position - runner._dino.Transform.Position, runner.Transform.Right)
                is > 0.1f
                    and < 0.2f;
    }

    [Fact]
    public void The_runner_goes_on_without_obstacles_while_none_is_free()
    {
        var runner = (DinoGameLogic)_computer._gamePlayer._dinoGame;
        (runner._speed, runner._obstacleCheckMask) = (20, default);
        Unlock();
        _game.ClickOn("Dino Run");
        _game.Tap(Key.Enter);
        _game.RunSeconds(2);
        Assert.InRange(int.Parse(runner._scoreText.Text), 21, 24);
    }

    [Fact]
    public void A_click_in_a_window_leaves_it_open_and_so_does_the_second_one_at_an_icon()
    {
        var (player, middle) = (_computer._gamePlayer, _computer._computerCanvasGroup.Transform.Position);
        Unlock();
        _game.ClickOn("Dino Run");
        var icon = _computer._screenArrow.Transform.Position;
        _game.ClickAt(middle);
        _game.RunSeconds(0.5f);
        Assert.True(player.IsOpen);

        _game.ClickOn("Back");
        _game.ClickAt(middle);
        Assert.False(player.IsOpen);

        // The window's cross grows past the arrow just then.
        _game.ClickAt(icon);
        _game.RunFrames(7);
        _game.ClickAt(icon);
        _game.RunSeconds(0.5f);
        Assert.True(player.IsOpen);
    }

    [Fact]
    public void A_flash_drive_brings_its_folder_and_takes_it_away_again()
    {
        _game.Player.StandBy(_game.Thing("Flash drive").SceneObject).Interact();
        var besidePort = _game.Thing("Port").Transform.TransformPoint(new(0.1f, 0.12f, 0));
        _game.Player.LookAt(besidePort).Interact().Wait(1);
        Assert.True(_computer.IsFlashDriveInserted);
        Unlock();
        var folder = _computer._driveE.ScreenElements[0].Transform;
        Assert.InRange(Vector3.Distance(folder.Position, _computer._selectFrame.Transform.Position), 0, 0.02f);
        _game.Tap(Key.Enter);
        Assert.Equal("Private", _computer._imageViewer._contentNameText.Text);

        _computer._portUSB1.DetachKey(isPermanent: true);
        _game.RunSeconds(0.5f);
        Assert.DoesNotContain(_computer._driveE.ScreenElements, element => element.IsActive);
        Assert.Equal(Vector3.Zero, _computer._driveE.Transform.LocalScale);
    }

    [Fact]
    public void The_mouse_moves_the_cursor_and_two_quick_clicks_are_a_double_click()
    {
        var (mouse, events) = (_computer._computerMouse, new List<string>());
        SitDown();
        mouse.OnMouseClick += () => events.Add("click");
        mouse.OnMouseDoubleClick += () => events.Add("double");
        var before = mouse._cursor.LocalPosition;

        mouse.Require<ArticulationBody>().Velocity = Facing * new Vector3(0, 0, 0.7f);
        _game.RunSeconds(0.5f);
        Assert.True(mouse._cursor.LocalPosition.Y > before.Y + 0.05f);
        Assert.True(_computer._passwordPanel.IsOpen);

        foreach (var pause in new[] { 0.5f, 0.1f, 0.5f })
        {
            mouse.left.SetButtonPress();
            _game.RunFrames(3);
            mouse.left.SetButtonRelease();
            _game.RunSeconds(pause);
        }
        Assert.Equal(["click", "click", "click", "double"], events);
    }

    private void SitDown() => _game.Player.Interact(_computer._computerCanvasGroup).Wait(1);

    private void Unlock()
    {
        SitDown();
        Enter("1957");
    }

    private void Enter(string password)
    {
        _game.Type(password);
        _game.Tap(Key.Enter);
        _game.RunSeconds(3);
    }
}
