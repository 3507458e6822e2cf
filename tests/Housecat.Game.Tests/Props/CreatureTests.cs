/*
 * Sets single animals and neighbours before the cat and checks how they answer to its nearness,
 * its sight or what it brings. Most tests build a PropGame with the creature a few units along Z,
 * walk the cat into range, wait for the movement to finish and compare positions, angles or
 * visibility. Where a creature needs another prop, such as a banknote or tentacles, that prop is
 * put in the scene first and handed to the creature's factory. Time has to be stepped between an
 * action and its check, because the reactions play out over several frames.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Neighbours;
using Housecat.Game.Props.Octopuses;
using Housecat.Game.Props.Pigeons;
using Housecat.Game.Props.Trophies;
using Housecat.Game.Quests.Tasks.Animals;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Tests.Props;

public sealed class CreatureTests
{
    [Fact]
    public void A_pigeon_that_sees_the_cat_flies_to_its_other_perch()
    {
        var task = new TaskChaseAwayPigeons();
        using var game = new PropGame(
            scene => PropGame.Put(scene, Pigeons.GaragePigeon(), new(0, 0, 2), turn: 180),
            task
        );
        Assert.False(task.IsCompleted);

        // The pigeon was turned by 180 degrees to face the cat, so walking up from the front is
        // what makes it flee.
        game.Player.WalkTo(new Vector3(0, 0, 1)).Wait(3);

        Assert.True(task.IsCompleted);
        Assert.InRange(
            Vector3.Distance(game.Named("Pigeon").Transform.Position, game.Named("Second perch").Transform.Position),
            0,
            0.01f
        );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_pigeon_caught_from_behind_lets_go_one_dropping_for_each_squeeze(bool isOfTheStreet)
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, isOfTheStreet ? Pigeons.StreetPigeon() : Pigeons.GaragePigeon(), new(0, 0, 2));
            // A wall on the Character layer behind the pigeon, for the droppings to hit when the
            // cat aims at it.
            CatGame.Block(scene, new(0, 0, 3), new(2, 2, 0.1f), GameLayers.Character);
        });
        var hits = 0;
        Poop.PoopHit += (_, _) => hits++;

        game.Player.WalkTo(new Vector3(0, 0, 1.5f))
            .Interact(game.Named("Pigeon"))
            .Wait(0.6f)
            .LookAt(new Vector3(0, 0.6f, 3));
        // A squeeze of 1.5 seconds and one of 0.3 yield one hit each, so the count follows the
        // presses and not how long they last.
        game.Player.Squeeze(1.5f).Wait(0.2f);
        Assert.Equal(1, hits);
        game.Player.Squeeze(0.3f).Wait(1);
        Assert.Equal(2, hits);

        // Droppings clear themselves away: five seconds later none is left in the scene.
        game.RunSeconds(5);
        Assert.Empty(game.Scene.FindAll<Poop>());
    }

    [Fact]
    public void A_street_pigeon_may_sleep_only_as_its_idling_starts_over_and_never_in_flight()
    {
        using var game = new PropGame(() => Pigeons.StreetPigeon(), new(0, 0, 4));
        var pigeon = game.Find<PigeonStreetLogic>();
        // Waiting first for a moment when sleep is refused makes the next wait end at a fresh
        // start of the idling, not at whatever state the pigeon began in.
        game.RunUntil(() => !pigeon.IsCanBeDeactivated(), withinSeconds: 2);
        game.RunUntil(pigeon.IsCanBeDeactivated, withinSeconds: 10);

        pigeon.FlyAway(withUntouhableDelay: false);
        game.RunSeconds(0.2f);

        // The flight is checked frame by frame, because a single frame that allowed sleep could
        // switch the pigeon off in mid-air.
        for (var frame = 0; frame < 60; frame++)
        {
            game.RunFrames(1);
            Assert.False(pigeon.IsCanBeDeactivated());
        }
    }

    [Fact]
    public void The_neighbour_trades_once_and_then_only_peeps_at_the_cat()
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, Neighbours.HarbecksDoor((typeof(MailTag), Fishes.Sardine())), new(0, 0, 3));
            PropGame.Put(scene, Neighbours.Letter(), new(0, 0, 0.4f));
        });
        var (door, letter, reward) = (game.Find<HarbeckDoor>(), game.Named("Letter"), game.Named("Sardine"));
        door.ShowMailHint();

        game.Take(letter);
        game.Player.WalkTo(new Vector3(0, 0, 1.7f)).Wait(1);
        // The door opens fully for a cat that comes with the letter in its paw.
        Assert.True(IsAt(door.MovableDoor, door.MovableDoorOpened));

        game.Player.WalkTo(new Vector3(0, 0, 2.2f)).LookAt(game.Named("Tray")).Drop().Wait(3);
        // Both have to be gone: the letter that was handed over and the bubble that asked for it.
        Assert.False(letter.IsActiveSelf || door._bubbleHint.SceneObject.IsActiveSelf);
        // Though hidden, the letter must keep a working collider and a body that physics moves, so
        // the handover leaves neither switched off.
        Assert.True(letter.Require<Collider>().Enabled && !letter.Require<Rigidbody>().IsKinematic);
        // The door stands at Z 3, so the sardine has been pushed out to the cat's side, where it
        // lies free to be taken.
        Assert.InRange(reward.Transform.Position.Z, 2.4f, 2.7f);
        Assert.False(reward.Require<Rigidbody>().IsKinematic);

        // The cat goes out of range and comes back. With the trade done, only the latch opens and
        // the door itself stays shut.
        game.Player.WalkTo(Vector3.Zero).Wait(1).WalkTo(new Vector3(0, 0, 1.7f)).Wait(1);
        Assert.True(IsAt(door.MovableLatch, door.MovableLatchOpened));
        Assert.True(IsAt(door.MovableDoor, door.MovableDoorClosed));

        static bool IsAt(Transform part, Transform end) => Vector3.Distance(part.Position, end.Position) < 0.001f;
    }

    [Fact]
    public void The_kitchen_octopus_appears_only_when_every_tentacle_is_laid()
    {
        using var game = new PropGame(scene =>
        {
            // Both tentacles come from the same factory, so they are renamed to be told apart when
            // looked up by name.
            Prop[] legs = [Octopuses.Tentacle().Renamed("Left"), Octopuses.Tentacle().Renamed("Right")];
            PropGame.Put(scene, legs[0], new(-0.6f, 0, 0.3f));
            PropGame.Put(scene, legs[1], new(0.6f, 0, 0.3f));
            PropGame.Put(scene, Octopuses.InPieces(legs), new(0, 0, 1.2f));
        });
        var octopus = game.Find<OctopusKitchen>();

        foreach (var (i, leg) in new[] { "Left", "Right" }.Index())
        {
            // Runs before each tentacle is laid, so on the second pass it shows that one tentacle
            // does not reveal the octopus.
            Assert.DoesNotContain(octopus.mainRenderers, renderer => renderer.Enabled);
            game.Take(game.Named(leg));
            game.Player.StandBy(octopus.octopusAttachers[i]).Interact(octopus.octopusAttachers[i]).Wait(1);
        }

        Assert.All(octopus.mainRenderers, renderer => Assert.True(renderer.Enabled));
        // The loose tentacle gives way to the whole octopus, which has its own renderers.
        Assert.False(game.Named("Left").IsActiveSelf);
    }

    [Fact]
    public void The_vents_octopus_asks_for_money_and_runs_off_when_it_is_paid()
    {
        using var game = new PropGame(scene =>
        {
            var note = PropGame.Put(scene, Octopuses.Banknote(), new(0, 0, 0.4f));
            PropGame
                .Put(scene, Octopuses.InTheVents(note), new(0, 0, 2.5f))
                .Surroundings("Vents", default, 1.2f, AreaZoneType.Vents);
        });
        var bubble = game.Find<InfoBubble>().SceneObject;
        Assert.False(bubble.IsActiveSelf);

        game.Take(game.Named("Banknote"));
        game.Player.WalkTo(new Vector3(0, 0, 1.9f)).Wait(0.2f);
        Assert.True(bubble.IsActiveSelf);
        game.Player.Interact(game.Named("Till")).Wait(3);

        // Paying removes both the request and the octopus, after three seconds for it to get away.
        Assert.False(bubble.IsActiveSelf || game.Named("Octopus").IsActiveSelf);
    }

    [Fact]
    public void The_wolf_glows_and_stares_only_while_the_cat_is_near()
    {
        using var game = new PropGame(() => Trophies.WolfHead(), new(1, 1.5f, 3));
        var wolf = game.Find<WolfHeadLogic>();

        game.Player.WalkTo(new Vector3(0, 0, 2)).Wait(1.2f);
        // The stare may be off by 3 degrees at most, measured from the eye itself to the cat's
        // eyes.
        Assert.InRange(Vector3.Angle(wolf._eyeL.Forward, game.Player.Eyes.Position - wolf._eyeL.Position), 0, 3);
        Assert.Equal(wolf._eyesColor, wolf._eyeMat.GetColour("_EmissionColor"));

        // Seen from above, this takes the cat from about 1.4 units away to about 3.2, out of the
        // wolf's range.
        game.Player.WalkTo(Vector3.Zero).Wait(1.2f);
        Assert.Equal(0, wolf._eyeMat.GetColour("_EmissionColor").R);
    }

    [Fact]
    public void The_owl_turns_its_head_after_a_near_cat_and_back_when_it_has_gone()
    {
        using var game = new PropGame(() => Trophies.Owl(), new(1, 0, 3));
        var head = game.Find<LookAtInFixedAngle>().Transform;

        game.Player.WalkTo(new Vector3(0, 0, 2)).Wait(1);
        Assert.InRange(Vector3.Angle(head.Forward, game.Player.Eyes.Position - head.Position), 0, 3);

        game.Player.WalkTo(Vector3.Zero).Wait(1);
        // At rest the owl looks along Back, towards where the cat came from, and its head has to
        // return to within 1 degree of that.
        Assert.InRange(Vector3.Angle(head.Forward, Vector3.Back), 0, 1);
    }
}
