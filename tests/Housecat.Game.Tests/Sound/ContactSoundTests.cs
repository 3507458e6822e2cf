/*
 * Plays out drops, breaks, scratches and button taps in simulated games and checks what is heard.
 * Three tests start a recording with Hear before they act and judge the sounds collected by then;
 * two ask the runtime's audio how many players of a sound are still running. The claws button test
 * counts events instead. Time moves only when a test runs frames or seconds, so the pauses between
 * actions are part of what is checked.
 */
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.Tests.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Sound;

public class ContactSoundTests
{
    /// <summary>
    /// A null sound means the drop must stay silent. Height matters as much as kind: the cup gives
    /// one name from 0.012, another from 0.1 and none from 0.8.
    /// </summary>
    [Theory]
    [InlineData(InteractionObject.Cup, 0.012f, "SmallObjectFallLight")]
    [InlineData(InteractionObject.Cup, 0.1f, "ParcelainCupFallLight")]
    [InlineData(InteractionObject.Cup, 0.8f, null)]
    [InlineData(InteractionObject.Book, 0.8f, "BookFallStrong")]
    [InlineData(InteractionObject.CatWatch, 0.8f, null)]
    public void A_dropped_prop_knocks_once_by_its_kind_and_speed(InteractionObject kind, float height, string? sound)
    {
        using var game = new PawGame();
        var heard = game.Hear();

        game.Scene.Spawn(PawGame.Cube(kind), new(1, height, 0), Quaternion.Identity);
        game.RunSeconds(1);

        Assert.Equal(sound is null ? [] : [sound], heard.Select(each => each.Name));
    }

    [Fact]
    public void A_prop_is_silent_while_asleep_and_for_half_a_second_after()
    {
        using var game = PawGame.WithCube(out var cube);
        var heard = game.Hear();
        // Sleeping and waking starts the quiet spell. The first drop ends 0.3 s later, inside it;
        // the second begins after 0.6 s, outside it, and so gives the single sound expected.
        cube.AudioPlayerDynamic!.OnDeactivateObject();
        cube.AudioPlayerDynamic.OnActivateObject();

        Drop();
        Assert.Empty(heard);
        game.RunSeconds(0.3f);
        Drop();
        Assert.Equal([game.Sounds.BookFallLight], heard);

        void Drop()
        {
            cube.Transform.Position = new(0.8f, 0.1f, 0);
            game.RunSeconds(0.3f);
        }
    }

    [Fact]
    public void A_plate_is_heard_to_break_though_its_object_goes()
    {
        using var game = new PawGame(scene =>
            scene.Spawn(PawGame.Cube(InteractionObject.Plate).Breaks(), new(1, 0, 0), Quaternion.Identity)
        );
        game.RunSeconds(3);

        game.Scene.Require<Breakable>().Break();
        game.RunFrames(3);

        // The count comes from the runtime and not from the plate, because the sound has to
        // outlast the object that caused it.
        Assert.Equal(1, game.Runtime.Audio.CountPlaying(game.Sounds.ParcelainPlateBreak));
    }

    [Fact]
    public void Scratching_and_purring_last_until_the_last_claw_stops()
    {
        Claw[] claws = [new(), new()];
        using var game = new PawGame();
        var paw = game.Paw.Require<AudioPawLogic>();
        // The logic is switched off while its claws are replaced, so that enabling it starts it
        // with the fake ones.
        paw.Enabled = false;
        paw._claws = [.. claws];
        paw.Enabled = true;

        claws[0].Draw(true);
        claws[1].Draw(true);
        claws[0].Draw(false);
        game.RunSeconds(1);
        Assert.Equal((1, true), (game.Runtime.Audio.CountPlaying(game.Sounds.ClawsScratch), game.Sounds.IsPurring));

        claws[1].Draw(false);
        game.RunSeconds(1);
        Assert.Equal((0, false), (game.Runtime.Audio.CountPlaying(game.Sounds.ClawsScratch), game.Sounds.IsPurring));
    }

    [Fact]
    public void An_empty_paw_meows_at_its_trigger_but_not_twice_in_a_breath()
    {
        using var game = new PawGame();
        var heard = game.Hear();

        // The triggers fall at 0, 0.2 and 0.6 s. The second comes too soon after the first, which
        // leaves two meows.
        foreach (var pause in new[] { 0.2f, 0.4f, 0.1f })
        {
            game.Paw.PawStatePoser.StartTriggerAction();
            game.RunSeconds(pause);
        }

        Assert.Equal(2, heard.Count(sound => sound == game.Sounds.CatMeowOnTrigger));
    }

    [Theory]
    [InlineData(0.1f, false, true)]
    [InlineData(0.5f, false, false)]
    [InlineData(0.1f, true, false)]
    public void A_tap_of_the_claws_button_only_meows_and_a_popup_silences_the_button(
        float held,
        bool hasPopup,
        bool meows
    )
    {
        using var game = new CatGame(_ => { });
        var (meowCount, clawCount) = (0, 0);
        game.Scene.Require<CatVoice>().OnMeow += () => meowCount++;
        game.Scene.Require<PawControls>()._paw.PawStatePoser.OnClawsOpen += () => clawCount++;
        if (hasPopup)
            game.Runtime.Input.FreePointerFor(this);

        game.Player.Squeeze(held).Wait(1);

        // A short tap gives (1, 0), a long hold (0, 1), and a popup (0, 0) even for a short tap.
        Assert.Equal((meows ? 1 : 0, hasPopup || meows ? 0 : 1), (meowCount, clawCount));
    }

    private sealed class Claw : IScratchingClaw
    {
        public event Action? OnStartDrawLine;
        public event Action? OnStopDrawLine;

        public bool IsDrawing { get; private set; }

        public void Draw(bool isDrawing)
        {
            // The state changes before the event goes out, so a handler that reads IsDrawing sees
            // the new value.
            IsDrawing = isDrawing;
            (isDrawing ? OnStartDrawLine : OnStopDrawLine)?.Invoke();
        }
    }
}
