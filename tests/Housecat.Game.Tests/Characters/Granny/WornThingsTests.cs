/*
 * Checks things that Granny wears in sockets while she falls, is dragged, or has them pulled off
 * by the cat. Each test waits for the phone call, puts a prop on her through Wear and then acts on
 * the ragdoll or the cat. The test class is created anew for each test by xUnit, so the game in
 * its field is not shared between them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Props.Sockets;

namespace Housecat.Game.Tests.Characters.Granny;

public sealed class WornThingsTests : IDisposable
{
    private readonly ParlourGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_helmet_stays_on_her_head_while_she_falls_and_lets_her_lie_still()
    {
        var ragdoll = _game.Module<ActorRagdoll>();
        _game.AwaitPhoneCall();
        var socket = Wear(Helmets.Diving(), SocketCategory.Helmet);
        var head = ragdoll.RagdollMixer.FindBone(HumanBone.Head)!.Body;

        var (slip, fastest) = (0f, 0f);
        ragdoll.ForceFall(default, default, playSound: false);
        for (var frame = 0; frame < 300; frame++)
        {
            _game.RunFrames();
            var hat = socket.Socketables[0].SocketAttachPoint.Position;
            // The largest gap over all 300 frames is kept, so even a brief slip of more than a
            // centimetre fails. Speed counts only after frame 150, once the fall itself has had
            // time to end.
            slip = MathF.Max(slip, Vector3.Distance(hat, socket.Transform.Position));
            if (frame > 150)
                fastest = MathF.Max(fastest, head.Velocity.Length());
        }

        Assert.InRange(slip, 0, 0.01f);
        Assert.InRange(fastest, 0, 1);
    }

    [Fact]
    public void A_helmet_on_somebody_whom_the_cat_drags_is_not_in_its_way_until_it_lets_go()
    {
        _game.AwaitPhoneCall();
        var helmet = Wear(Helmets.Diving(), SocketCategory.Helmet).Socketables[0];
        _game.Module<ActorRagdoll>().ForceFall(default, default, playSound: false);
        // She is given three seconds to come down before the cat is placed beside her left hand.
        _game.RunSeconds(3);
        _game.Player.StandBy(_game.Module<ActorRagdoll>().Rig.HandLeft);

        _game.Player.Interact().Wait(1);
        // While the cat holds her hand the helmet sits on the Socketed layer, and letting go must
        // bring back Dynamic.
        Assert.Equal(GameLayers.Socketed, helmet.SceneObject.Layer);

        _game.Player.Drop().Wait(1);
        Assert.Equal(GameLayers.Dynamic, helmet.SceneObject.Layer);
    }

    [Fact]
    public void A_clamp_can_be_taken_out_of_her_hair_again()
    {
        _game.AwaitPhoneCall();
        var clamp = Wear(HairTools.Clamp(), SocketCategory.Hat).Socketables[0];
        _game.RunSeconds(0.5f);
        var at = clamp.Transform.Position;
        // The block is as tall as the clamp's height less 0.3, and the cat then stands at that
        // height at the same sideways offset. With the clamp at 1.5 the cat's feet are at 1.2,
        // within reach of it.
        CatGame.Block(_game.Scene, at.WithY(0) + Vector3.Right * 0.45f, new(0.3f, at.Y - 0.3f, 0.3f));

        _game.Player.StandAt(at.WithY(at.Y - 0.3f) + Vector3.Right * 0.45f).Interact(clamp.SceneObject).Wait(0.5f);

        Assert.True(clamp.Require<GrabbableObject>().IsGrabbed);
        Assert.False(clamp.IsAttached);
    }

    private SocketBase Wear(Prop thing, SocketCategory category)
    {
        // The prop is spawned away from her and given two frames before it is attached, then two
        // more before the caller looks at the socket. First throws if no socket in the scene has
        // the category.
        _game.Scene.Spawn(thing, new(7, 0.3f, 1), Quaternion.Identity);
        _game.RunFrames(2);
        var socket = _game.Scene.FindAll<Socket>().First(each => each.Category == category);
        socket.ForceAttach(thing.SceneObject.Require<Socketable>());
        _game.RunFrames(2);
        return socket;
    }
}
