/*
 * Works menus, the pause question and pop-up cards with keys alone and checks which button, if
 * any, each press reaches. Four tests run a whole HudGame through game.Player; the other two put a
 * MenuKeys component on a small screen in a FixtureGame and press Enter through game.Input. The
 * waits between presses matter, because panels take time to come and go and a press can mean
 * something different meanwhile.
 */
using Housecat.Content.Hud;
using Housecat.Engine.Input;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Hud.Pause;
using Housecat.Game.Hud.TaskScreens;

namespace Housecat.Game.Tests.Hud;

public sealed class MenuKeysTests
{
    [Fact]
    public void The_pause_menu_and_its_question_are_worked_by_keys_and_escape_leaves_one_at_a_time()
    {
        using var game = new HudGame();
        var (pause, reset) = (game.Find<PauseServicePC>(), game.Find<ResetProgressLogic>());

        // Up and then Enter must reach the button that opens the reset question, so the menu has a
        // chosen button without any pointer.
        game.Player.Press(Key.Escape).Wait(0.6f);
        game.Player.Press(Key.UpArrow).Press(Key.Enter).Wait(0.6f);
        Assert.True(reset._resetProgressPanel.SceneObject.IsActiveSelf);

        // On its way out, the question takes no key for a "yes".
        game.Player.Press(Key.Escape).Press(Key.LeftArrow).Press(Key.Enter).Press(Key.DownArrow).Wait(0.6f);
        // One Escape is spent on one layer: the question is gone but the game is still paused.
        Assert.Equal((true, false), (pause.IsGamePaused, reset._resetProgressPanel.SceneObject.IsActiveSelf));

        var speed = game.Find<RotateSpeedBar>().slider;
        game.Player.Press(Key.UpArrow).Press(Key.RightArrow).Press(Key.RightArrow);
        Assert.Equal(0.6f, speed.Value, 0.001f);

        // From the slider, two steps down reach a button that ends the pause, and E presses it as
        // Enter would.
        game.Player.Press(Key.DownArrow).Press(Key.DownArrow).Press(Key.E).Wait(0.6f);
        Assert.False(pause.IsGamePaused);
    }

    [Fact]
    public void A_card_over_the_play_takes_no_key_but_enter_which_then_does_nothing_else()
    {
        using var game = new HudGame();
        var (popup, heard) = (game.Find<TaskCompletePopup>(), new List<Key>());
        game.Scene.Require<PCInputListener>().OnButtonPressed += heard.Add;
        popup.Show("Done", null, 1);
        // After 3.6 seconds the card has come in and can be closed, so E and Left are tried on a
        // card that could react to them.
        game.Player.Wait(3.6f).Press(Key.E).Press(Key.LeftArrow).Wait(0.1f);
        Assert.True(popup.IsShowing);

        game.Player.Press(Key.Enter).Wait(0.1f);
        Assert.False(popup.IsShowing);

        game.Player.Press(Key.Enter);
        // Left got through to the play under the card. The first Enter is missing because the card
        // used it up; the second, with the card gone, is heard as KeypadEnter.
        Assert.Equal([Key.LeftArrow, Key.KeypadEnter], heard);
    }

    [Fact]
    public void A_card_names_enter_only_where_that_closes_it_and_not_in_a_close_up()
    {
        using var game = new HudGame();
        var (popup, movement) = (game.Find<TaskCompletePopup>(), game.Find<PlayerMovement>());
        var sign = popup.closeButton.SceneObject.FindNamed("Key Enter")!;
        popup.Show("Done", null, 1);

        // The close-up goes first, since its Enter must leave the card up for the walking pass,
        // where the same key closes it.
        foreach (var isWalking in new[] { false, true })
        {
            movement.Enabled = isWalking;
            game.Player.Wait(isWalking ? 0.1f : 3.6f);
            Assert.Equal(isWalking, sign.IsActiveInHierarchy);
            game.Player.Press(Key.Enter).Wait(0.1f);
            Assert.Equal(isWalking, !popup.IsShowing);
        }
    }

    [Fact]
    public void On_a_page_that_cannot_be_played_enter_does_not_press_something_else()
    {
        var pressed = new List<string>();
        Button? play = null;
        using var game = new FixtureGame(scene =>
        {
            var screen = Canvas.OnScreen("Menu");
            // Quit stays usable throughout, so an Enter that slipped past a disabled Play would
            // have something wrong to hit and show up in the list.
            screen.AddQuietButton("Quit", 100).Clicked += () => pressed.Add("Quit");
            play = screen.AddMainButton("Play", 100);
            play.Clicked += () => pressed.Add("Play");
            screen.With(new MenuKeys { First = play });
            scene.Spawn(screen.SceneObject);
        });
        game.Runtime.Input.FreePointerFor(this);

        // Open, shut, open: the middle pass must add nothing, and the last one shows that Enter
        // finds Play again, which makes two entries.
        foreach (var isOpen in new[] { true, false, true })
        {
            play!.Interactable = isOpen;
            game.RunSeconds(0.6f);
            game.Input.Press(Key.Enter);
            game.RunFrames(2);
            // Without the release the key would stay down and the next pass would bring no new
            // press.
            game.Input.Release(Key.Enter);
        }

        Assert.Equal(["Play", "Play"], pressed);
    }

    [Fact]
    public void A_card_that_comes_in_over_the_play_is_sent_away_by_enter_as_soon_as_it_may_go_and_escape_pauses()
    {
        using var game = new HudGame();
        var (card, pause) = (game.Find<TaskCompletePopup>(), game.Find<PauseServicePC>());
        card.Show("Done", null, 1);

        // The first Escape pauses and the second resumes, and the card stays up through both.
        foreach (var isPaused in new[] { true, false })
        {
            game.Player.Press(Key.Escape).Wait(0.5f);
            Assert.Equal((true, isPaused), (card.IsShowing, pause.IsGamePaused));
        }

        // This Enter comes too early to close the card, which is still up a second later. It is
        // not lost, though: the card goes in the next second and a half without another press.
        game.Player.Press(Key.Enter).Wait(1);
        Assert.True(card.IsShowing);
        game.Player.Wait(1.5f);
        Assert.Equal((false, false), (card.IsShowing, pause.IsGamePaused));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void An_enter_just_as_a_card_takes_the_pointer_closes_it_if_the_player_has_seen_it(bool hasSeen, int closed)
    {
        var closings = 0;
        using var game = new FixtureGame(scene =>
        {
            var screen = Canvas.OnScreen("Question");
            var close = screen.AddMainButton("No, thanks", 100);
            close.Clicked += () => closings++;
            screen.With(new MenuKeys { Close = close });
            scene.Spawn(screen.SceneObject).SetActive(false);
        });
        var card = game.Scene.FindNamed("Question")!;
        game.Runtime.Input.CapturesPointer = true;
        // In the unseen case the pointer is already free when the card appears. In the seen case
        // the card first shows for 0.1 seconds over captured play. All later steps are the same,
        // so this alone decides whether Enter counts.
        if (!hasSeen)
            game.Runtime.Input.FreePointerFor(this);
        card.SetActive(true);
        game.RunSeconds(0.1f);
        game.Runtime.Input.FreePointerFor(this);
        game.RunFrames();

        game.Input.Press(Key.Enter);
        game.RunFrames(2);

        Assert.Equal(closed, closings);
    }
}
