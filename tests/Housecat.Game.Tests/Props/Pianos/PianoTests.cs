/*
 * Plays the piano by typed digits and by pointer, and checks the notes, the melody task and the
 * cutting off of old sounds. Pressed keys are collected from the environment's event and sounds
 * from a listener, both attached before the cat sits down to play.
 */
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Events;
using Housecat.Game.Props.Pianos;
using Housecat.Game.Quests.Tasks.Games;

namespace Housecat.Game.Tests.Props;

public sealed class PianoTests
{
    [Fact]
    public void The_piano_plays_by_digits_and_pointer_and_a_wrong_key_starts_the_melody_over()
    {
        var task = new TaskPianoMelody { _melody = [KeyTone.C, KeyTone.E, KeyTone.Fd] };
        using var game = DeviceGames.With(scene => scene.Put(Pianos.Upright(), 0, 0, 0.75f), task);
        var notes = game.Hear(sounds => sounds.PianoLoudly);
        var pitches = new List<int>();
        game.Service<EnvironmentEventCollector>().OnPianoKeyPressed += key => pitches.Add(key._keyIndex);
        game.Player.Wait(4).Interact(game.Thing("Key 7").SceneObject).Wait(1);

        // Digits 1 and 3 play keys 0 and 4. After C, E the second C is wrong and does not count as
        // a new start, or the E and key 6 that follow would complete the melody.
        game.Type("1313");
        Point("Key 6");
        Assert.False(task.IsCompleted);
        game.Type("13");
        Point("Key 6");
        Assert.True(task.IsCompleted);
        Assert.Equal([0, 4, 0, 4, 6, 0, 4, 6], pitches);

        var key = game.Thing("Key 0").Get<PianoKey>();
        key.PlayKeySound(0);
        key.StopKeySound();
        key.PlayKeySound(0);
        game.RunSeconds(0.3f);
        // Single fails unless exactly one note still sounds, and that must be the newest.
        Assert.Equal(notes[^1], notes.Single(note => note.IsValid));

        // Plays by moving the mouse onto the key, without a click, then moves it off so that the
        // next visit counts as a new press.
        void Point(string name)
        {
            var top = DeviceGames.MiddleOf(game.Thing(name)) + Vector3.Up * 0.025f;
            game.Input.MoveMouseTo(game.Runtime.Graphics.MainCamera!.WorldToScreenPoint(top).AsVector2());
            game.RunSeconds(0.5f);
            game.Input.MoveMouseTo(Vector2.One);
        }
    }
}
