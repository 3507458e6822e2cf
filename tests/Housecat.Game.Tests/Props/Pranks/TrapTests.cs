/*
 * Tests what makes the granny fall: a peel or pin underfoot and a mower's blades, against a peel
 * that hits her chest and a bystander out of reach. Falls and touches are counted through events,
 * and the ragdoll's bones show how she went down. In the walking test the path has to be advanced
 * by the test itself.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Mowers;
using Housecat.Game.Props.Pranks.Traps;
using Housecat.Game.Tests.Characters.Anatomy;

namespace Housecat.Game.Tests.Props;

public sealed class TrapTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void She_falls_when_she_walks_on_to_a_peel_or_a_pin_and_kicks_it_away(bool isPin)
    {
        // Filled by the change callback, which has to run before the scene callback puts the trap
        // down, since her body needs the pin's buttons while it is being set up.
        Prop trap = null!;
        using var game = new BodyGame(
            scene => scene.Put(trap, 0.1f, 0, 2),
            change: body =>
            {
                trap = isPin ? FootTraps.DrawingPin() : FootTraps.BananaPeel();
                body.FallsOn(trap.SceneObject.GetAll<PinButton>());
            }
        );
        var (granny, falls) = (game.Granny, 0);
        granny.Ragdoll.OnFall += () => falls++;
        game.Player.Turn(180);

        granny.Locator.SetTargetPosition(granny.Mover.RootPosition, new(0, 0, 0.8f), force: true);
        game.RunUntil(
            () =>
            {
                // Moving her inside the condition carries her one step further each time it is
                // asked, until she falls.
                granny.Mover.MoveByPath();
                return granny.Ragdoll.IsFallen;
            },
            withinSeconds: 5
        );
        game.RunUntil(() => trap.Rigidbody.Velocity.Y > 2, withinSeconds: 0.5f);
        var hasFlown = false;
        for (var frame = 0; frame < 180; frame++)
        {
            game.RunFrames();
            // Both heights must hold in the same frame: the foot above 0.7 while the chest is
            // below 0.6 means her legs flew up, as they must on a peel and must not on a pin.
            hasFlown |= HeightOf(HumanBone.RightFoot) > 0.7f && HeightOf(HumanBone.Chest) < 0.6f;
        }

        Assert.Equal(1, falls);
        Assert.Equal(!isPin, hasFlown);
        Assert.InRange(Vector3.Distance(granny.Ragdoll.LastFatalStrikePosition, new(0.1f, 0, 2)), 0, 0.6f);
        Assert.InRange(granny.Head.Position.Y, 0, 0.5f);
        Assert.InRange(trap.Transform.Position.Y, -0.05f, 0.6f);
        // No bone may have sunk through the floor or be left hanging in the air.
        Assert.All(granny.Ragdoll.RagdollMixer.Bones, bone => Assert.InRange(bone.Body.Position.Y, -0.02f, 0.7f));

        float HeightOf(string bone) => granny.Ragdoll.RagdollMixer.FindBone(bone)!.Body.Position.Y;
    }

    [Fact]
    public void A_peel_thrown_at_her_chest_is_not_slipped_on()
    {
        Prop peel = null!;
        using var game = new BodyGame(scene => scene.Put(peel = FootTraps.BananaPeel(), 0, 0, 1));
        var touches = 0;
        peel.Get<Banana>().OnCharacterTouched += (_, _) => touches++;

        (peel.Rigidbody.UsesGravity, peel.Rigidbody.Position) = (false, new(0, 0.9f, 2.5f));
        // Without gravity the peel keeps its height of 0.9 m and drifts at 1 m/s from 2.5 towards
        // her, for 0.8 seconds. The touch must be reported once and still not fell her.
        peel.Rigidbody.Velocity = Vector3.Forward;
        game.RunSeconds(0.8f);

        Assert.Equal((1, false), (touches, game.Granny.Ragdoll.IsFallen));
    }

    [Fact]
    public void The_mower_tosses_whoever_is_under_it_again_and_again_and_nobody_else()
    {
        var blades = new LawnmoverBlades { _layers = LayerMask.Of(GameLayers.Character), detectRadius = 1.2f };
        using var game = new BodyGame(change: body => body.FallsUnder(blades));
        // The bystander can fall under the same blades but stands at 8, five metres from them and
        // well outside their radius of 1.2.
        var bystander = BodyGame.Populate(game.Scene, null, distance: 8, body => body.FallsUnder(blades));
        var falls = 0;
        game.Granny.Ragdoll.OnFall += () => falls++;

        game.Scene.Spawn(Prop.Named("Blades").With(blades), new(0, 0, 3), Quaternion.Identity);
        game.RunSeconds(2.5f);

        // Three falls in 2.5 seconds show that lying on the ground does not spare her from the
        // next toss.
        Assert.Equal((3, false), (falls, bystander.Ragdoll.IsFallen));
    }
}
