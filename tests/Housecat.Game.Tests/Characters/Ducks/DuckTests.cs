/*
 * Tests the duck in a small kitchen scene: strolling, begging and eating, hopping, swimming,
 * puffing away and being picked up. WithDuck puts one duck at z 4 and a cookie near the cat, and
 * the duck's long default stay keeps it from wandering off while something else is tested. The
 * tests then drive it by moving the cat, laying objects down or setting a target, and observe its
 * position, sounds and task counts.
 */
using Housecat.Content.Characters.Ducks;
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Audio;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Ducks;
using Housecat.Game.Props.Foods;
using Housecat.Game.Quests.Tasks.Animals;
using Housecat.Game.Sound;
using Housecat.Game.Tests.Props;

namespace Housecat.Game.Tests.Characters.Ducks;

public sealed class DuckTests
{
    /// <summary>
    /// The ranges are private tuning of DuckStates, overwritten here with single values. A stay of
    /// 100 seconds outlasts the tests that use the default, so a duck that moves there was given a
    /// reason to.
    /// </summary>
    private static Prop Duck(float stays = 100) =>
        Waterfowl
            .Duck()
            .With(duck =>
                (duck.Get<DuckStates>()._stayTimeRange, duck.Get<DuckStates>()._walkTimeRange) = (new(stays), new(4))
            );

    private static KitchenGame WithDuck(float stays = 100) =>
        new((() => Duck(stays), 0, 0.01f, 4), (Pantry.Cookie, 0, 0, 0.7f));

    /// <summary>
    /// Looks the event up on the duck's own DuckSounds, so the tests name a sound by its role.
    /// </summary>
    private static bool Sounds(KitchenGame game, Func<DuckSounds, SoundEvent> sound) =>
        game.Runtime.Audio.IsPlaying(sound(game.Thing("Duck").Get<DuckSounds>()));

    [Fact]
    public void A_duck_stands_still_then_strolls_upright_and_facing_its_way()
    {
        using var game = WithDuck(stays: 3);
        var (duck, start) = (game.Thing("Duck"), new Vector3(0, 0, 4));
        // One second falls well within the three-second stay, so the duck must not have drifted
        // yet.
        game.RunSeconds(1);
        Assert.InRange(Vector3.Distance(start, duck.Transform.Position), 0, 0.02f);

        // Six seconds cover the rest of the stay and enough of the stroll to measure speed and
        // heading in mid-walk.
        game.RunUntil(() => Vector3.Distance(start, duck.Transform.Position) > 0.7f, withinSeconds: 6);

        Assert.Equal(DuckClips.WalkingSpeed, duck.Rigidbody.Velocity.Length(), 0.1f);
        // A low spin rate shows that the duck walks without tumbling or wobbling.
        Assert.InRange(duck.Rigidbody.AngularVelocity.Length(), 0, 1);
        Assert.True(Vector3.Dot(duck.Transform.Forward, (duck.Transform.Position - start).Normalized) > 0.95f);
    }

    [Fact]
    public void Food_that_the_cat_brings_near_is_begged_for_run_after_eaten_and_counted()
    {
        using var game = WithDuck();
        // The task asks for two meals while there is one cookie, so it stays open and would show a
        // piece counted twice.
        var (task, head) = (game.Start(new TaskDuckFeed { SubTaskCount = 2 }), game.The<DuckHead>()._headAnim);
        game.Player.Interact(game.The<Edible>()).Wait(0.5f);
        // The cat holds the cookie by now but is still too far away to set the duck begging.
        Assert.False(Sounds(game, duck => duck.DucksIdle));

        game.Player.StandAt(new(0, 0, 2.1f)).LookAt(new Vector3(0, 0.3f, 9));
        game.RunUntil(() => Sounds(game, duck => duck.DucksIdle), withinSeconds: 1);
        game.Player.Drop().Wait(0.3f);
        // The head has to point at the dropped food to within about 37 degrees, the angle whose
        // cosine is 0.8.
        Assert.True(
            Vector3.Dot(head.Forward, (game.The<Edible>().Transform.Position - head.Position).Normalized) > 0.8f
        );
        game.RunUntil(() => task.SubTaskCompletedCount == 1, withinSeconds: 5);
        // Three more seconds give a double count or a lingering target time to appear.
        game.RunSeconds(3);

        Assert.False(Sounds(game, duck => duck.DucksIdle));
        Assert.Equal((1, null), (task.SubTaskCompletedCount, game.The<DuckHead>().Target));
        // The head has to be back near the body after stretching for the food.
        Assert.InRange(Vector3.Distance(head.Position, game.Thing("Duck").Transform.Position), 0.2f, 0.32f);
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 0)]
    public void One_piece_in_two_beaks_is_a_meal_for_both(bool isEdible, int meals)
    {
        // The ducks stand 0.18 apart and the cookie is laid between them, within reach of both
        // beaks. Both must be credited, though the first to eat uses the piece up.
        using var game = new KitchenGame(
            (() => Duck(), -0.09f, 0.01f, 4),
            (() => Duck(), 0.09f, 0.01f, 4),
            (Pantry.Cookie, 0, 0, 2)
        );
        var task = game.Start(new TaskDuckFeed { SubTaskCount = 5 });
        game.The<Edible>().IsCanBeEaten = isEdible;

        game.Lay(game.The<Edible>().SceneObject.Name, new(0, 0.06f, 4.2f));

        Assert.Equal(meals, task.SubTaskCompletedCount);
    }

    [Fact]
    public void A_duck_hops_over_a_kerb()
    {
        using var game = WithDuck();
        // The kerb lies at z 5, across the way from the duck at z 4 to its target at z 7. Getting
        // past 5.4 means that it was crossed, and the time limit of RunUntil is the test's check.
        CatGame.Block(game.Scene, new(0, -0.1f, 5), new(4, 0.18f, 0.2f));
        game.RunSeconds(0.5f);

        game.The<DuckMovement>().TargetPosition = new(0, 0, 7);

        game.RunUntil(() => game.Thing("Duck").Transform.Position.Z > 5.4f, withinSeconds: 8);
    }

    [Fact]
    public void A_duck_dropped_on_a_pond_floats_and_paddles_until_it_is_gone()
    {
        using var game = WithDuck();
        CatGame.Block(game.Scene, new(5, 0, 0), new(2, 0.4f, 2), GameLayers.Water).Add<PondTag>();
        var duck = game.Thing("Duck");
        game.Lay("Duck", new(5, 0.52f, 0));
        // The target is the duck's own place, so it has no reason to paddle off while its height
        // is measured.
        duck.Get<DuckMovement>().TargetPosition = duck.Transform.Position;
        Assert.True(Sounds(game, voice => voice.DuckWaterSplash));

        game.RunSeconds(2);
        Assert.Equal(0.375f, duck.Transform.Position.Y, 0.01f);
        // The swimming layer has to be fully blended in by the time the duck has settled at its
        // floating height.
        Assert.Equal(1, duck.Get<Animator>().GetLayerWeight(DuckMovement.SwimmingLayer), 0.01f);
        Assert.True(Sounds(game, voice => voice.DuckSwim));

        // This test sets no respawn points, so the puffed duck is switched off and not moved. Its
        // looping swim sound must stop with it.
        duck.Get<DuckPuff>().Receive();
        game.RunSeconds(1);
        Assert.False(
            duck.SceneObject.IsActiveSelf || game.Runtime.Audio.IsPlaying(game.Service<AudioEventSystem>().DuckSwim)
        );
    }

    [Fact]
    public void Only_a_marked_thing_puffs_a_duck_and_only_once_while_the_shocker_always_does()
    {
        using var game = WithDuck();
        var (duck, nest) = (game.Thing("Duck"), game.Spawn(new SceneObject("Nest")).Transform);
        duck.Get<DuckPuff>()._respawnPoints = [nest];

        // The order of these five blows matters. A plain toy and a marked one on the Decorations
        // layer must fail while the duck can still be puffed. The first valid hit then uses up its
        // one reaction to things, and Receive has to work even after that.
        Assert.False(IsMovedBy(() => Drop(Fixtures.Toy())));
        Assert.False(IsMovedBy(() => Drop(Fixtures.Toy().Tagged<DuckPuffTag>().OnLayer(GameLayers.Decorations))));
        Assert.True(IsMovedBy(() => Drop(Fixtures.Toy().Tagged<DuckPuffTag>())));
        Assert.False(IsMovedBy(() => Drop(Fixtures.Toy().Tagged<DuckPuffTag>())));
        Assert.True(IsMovedBy(duck.Get<DuckPuff>().Receive));

        bool IsMovedBy(Action blow)
        {
            // The nest is moved five units away from the duck before each blow, so ending up
            // within one unit of it can only mean a respawn.
            nest.Position = duck.Transform.Position + Vector3.Right * 5;
            blow();
            return Vector3.Distance(duck.Transform.Position, nest.Position) < 1;
        }

        void Drop(Prop thing)
        {
            game.Scene.Spawn(thing, duck.Transform.Position + Vector3.Up * 0.3f, Quaternion.Identity);
            game.RunSeconds(0.3f);
            // Removes the toy so that it cannot touch the duck during the next blow.
            thing.SceneObject.Destroy();
        }
    }

    [Fact]
    public void A_duck_that_is_picked_up_protests_and_is_slowed_until_it_is_let_go()
    {
        using var game = new KitchenGame((() => Duck(), 0, 0.01f, 1));
        var body = game.Thing("Duck").Rigidbody;
        var protests = 0;
        // Attached before the duck is taken, as the protest starts at the moment of the grab.
        game.Runtime.Audio.Started += sound => protests += sound.Event == game.The<DuckSounds>().DuckGrab ? 1 : 0;

        game.Take("Duck");
        // Being held caps both speeds at 10. The check after the drop expects the free values
        // again, so a cap left behind would show.
        Assert.Equal((1, 10f, 10f), (protests, body.MaxVelocity, body.MaxAngularVelocity));
        game.Player.Drop().Wait(1);

        Assert.Equal((float.MaxValue, 50f), (body.MaxVelocity, body.MaxAngularVelocity));
    }
}
