/*
 * Tests the shocker as the cat uses it, by squeeze and by swipe, and as a bare object moved from
 * one target to the next. Armed prepares the first two tests with the shocker in the paw and the
 * view on her leg. The last test has no cat in play: it marks the shocker as striking and shifts
 * its body with Touch, so that each contact is exact.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Injection;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.Pranks.Shocks;
using Housecat.Game.Sound;
using Housecat.Game.Tests.Characters.Anatomy;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Tests.Props;

public sealed class ShockerTests
{
    [Fact]
    public void A_squeeze_at_her_leg_blackens_and_fells_her_until_half_a_second_after_it_ends()
    {
        using var game = Armed(out var shocker);
        var (granny, sounds) = (game.Granny, game.Service<AudioEventSystem>());
        game.Player.StandAt(new(0, 0, 2.5f)).Wait(0.5f);
        // Holding the shocker close to her is not enough; without a squeeze nothing may happen.
        Assert.False(granny.Shock.IsShocked);

        game.Player.Squeeze(0.3f).Wait(0.3f);
        Assert.True(granny.Ragdoll.IsFallen);
        Assert.True(granny.Shock.SkeletonRenderer.IsActiveAndEnabled);
        Assert.Equal(Colour.Black, granny.Hair._renderer.Properties.GetColour("_TopColor"));
        Assert.True(game.Runtime.Audio.IsPlaying(sounds.ShockerAttackLoop));
        Assert.True(shocker._clientParticles[0].Count > 0);

        // The shock outlasts the squeeze by half a second. At 0.3 seconds after it the checks
        // above still find her shocked; these 0.4 more make 0.7, and it must be over.
        game.Player.Wait(0.4f);
        Assert.False(granny.Shock.SkeletonRenderer.IsActiveAndEnabled);
        Assert.Equal(Colour.White, granny.Hair._renderer.Properties.GetColour("_TopColor"));
        Assert.False(game.Runtime.Audio.IsPlaying(sounds.ShockerAttackLoop));
    }

    [Fact]
    public void A_swipe_shocks_too_and_dropping_it_in_mid_swipe_switches_it_off()
    {
        using var game = Armed(out var shocker);
        game.Player.StandAt(new(0, 0, 2.5f)).Wait(0.3f).Hit();
        Assert.True(game.Granny.Ragdoll.IsFallen);

        game.Player.Wait(1).Press(MouseButton.Left);
        // The release has to fall inside the swipe, so the test waits for the strike to begin
        // before taking the shocker from the paw.
        game.RunUntil(() => shocker.IsHitProcess, withinSeconds: 0.2f);
        shocker._surfaceMarker.ReleaseFromPaws();
        game.RunSeconds(1);
        Assert.False(shocker.IsHitProcess);
    }

    [Fact]
    public void Moving_on_to_another_ends_the_first_shock_and_what_is_no_person_is_only_told()
    {
        var receiver = new Receiver();
        using var game = new BodyGame(scene =>
            CatGame.Block(scene, new(-4, 0, 0), Vector3.One, GameLayers.Character).Add(receiver)
        );
        var other = BodyGame.Populate(game.Scene, null, distance: 6, null);
        // An actor with its AI and initializer but no shock module: touching it must pass without
        // an error.
        var bare = new SceneObject("Actor without the module") { Layer = GameLayers.Character };
        new Prop(bare).Tagged<BoxCollider>().Tagged<InjectionScope>().Tagged<ActorAI>().Tagged<ActorInitializer>();
        game.Scene.Spawn(bare, new(4, 0, 0), Quaternion.Identity);
        var prop = Shockers.Shocker();
        // The shocker works far from the cat here, so it must not depend on the cat's presence to
        // stay active.
        prop.Get<ObjectActivityController>().IsCatPresensDependent = false;
        var shocker = game.Scene.Spawn(prop, new(0, 3, 0), Quaternion.Identity).Require<Shocker>();
        (shocker.IsHitProcess, prop.Rigidbody.IsKinematic) = (true, true);

        Touch(new(0, 0.8f, 2.6f));
        Assert.Equal((true, false), (game.Granny.Shock.IsShocked, other.Shock.IsShocked));
        Touch(new(0, 0.8f, 5.6f));
        Assert.Equal((false, true), (game.Granny.Shock.IsShocked, other.Shock.IsShocked));
        Touch(new(4, 0.3f, 0));
        Touch(new(-4, 0.5f, 0));
        // The contact lasts five frames, so the receiver is told about once a frame; the range
        // leaves room for the first and last.
        Assert.InRange(receiver.Count, 3, 5);

        // Moves the body directly, then runs five frames so that physics can notice the new
        // contact and the loss of the old one.
        void Touch(Vector3 place)
        {
            prop.Rigidbody.Position = place;
            game.RunFrames(5);
        }
    }

    private static BodyGame Armed(out Shocker shocker)
    {
        var game = new BodyGame(scene => scene.Put(Shockers.Shocker(), 0, 0, 0.5f));
        shocker = game.Scene.Require<Shocker>();
        game.Player.Interact(shocker).LookAt(new Vector3(0, 0.35f, 3));
        return game;
    }

    private sealed class Receiver : Component, IShockerReceiver
    {
        public int Count { get; private set; }

        public void Receive() => Count++;
    }
}
