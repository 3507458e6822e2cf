/*
 * Covers the granny's mouth: teeth knocked out and put back, the jaw opened by water or by its own
 * drive, food caught in flight, and helmets that lock the jaw. Each test builds its own BodyGame,
 * acts through hurled objects, the player or direct calls on the mouth parts, and lets simulated
 * time pass before reading jaw angles, face shapes or events. The teeth's connect and disconnect
 * events are collected in order, since that order is part of what is checked.
 */
using Housecat.Content.Characters.People.Faces;
using Housecat.Content.Props;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Maths;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Props.Pranks.Mouths;
using Housecat.Game.Props.Sockets;
using Housecat.Game.Tests.Props;

namespace Housecat.Game.Tests.Characters.Anatomy;

public sealed class MouthTests
{
    /// <summary>
    /// The offset is multiplied by up, so -0.4 aims below the lips: the same speed that knocks the
    /// teeth out at the mouth must do nothing there.
    /// </summary>
    [Theory]
    [InlineData(0, 8, true)]
    [InlineData(0, 2, false)]
    [InlineData(-0.4f, 8, false)]
    public void Only_a_fast_blow_to_the_mouth_knocks_her_teeth_out(float below, float speed, bool isOut)
    {
        using var game = new BodyGame();
        game.Hurl(Fixtures.Toy(), game.Granny.Lips.Position + Vector3.Up * below, speed);
        Assert.Equal(isOut, game.Granny.DenturesBreaker.IsBroken);
    }

    [Fact]
    public void A_water_guns_jet_in_the_face_opens_her_mouth_until_it_stops()
    {
        using var game = new BodyGame();
        var (jaw, opener) = (
            game.Granny.Jaw.ArticulationBody.Transform,
            game.Granny.Root.GetInChildren<WaterMouthOpener>()!
        );
        // The sine of the jaw's downward tilt: about 0 when shut, while 0.25 to 0.6 means roughly
        // 14 to 37 degrees open.
        float Opening() => -(jaw.LocalRotation * Vector3.Forward).Y;
        game.RunFrames(10);
        Assert.InRange(Opening(), -0.1f, 0.1f);

        // Water is given before each of the 30 frames, because the mouth closes again once it
        // stops arriving.
        for (var frame = 0; frame < 30; frame++, game.RunFrames())
            opener.RecieveWater(null!, game.Granny.Lips.Position, Vector3.Forward, force: 9);
        Assert.InRange(Opening(), 0.25f, 0.6f);

        game.RunSeconds(0.5f);
        Assert.InRange(Opening(), -0.1f, 0.1f);
    }

    [Fact]
    public void The_cat_knocks_her_teeth_out_and_carries_them_back_to_her_mouth()
    {
        using var game = new BodyGame(
            scene =>
            {
                scene.Put(Fixtures.Toy(), 0, 0, 0.5f);
                CatGame.Block(scene, new(0.8f, 0, 1.6f), new(0.8f, 0.9f, 0.8f));
            },
            distance: 1.6f
        );
        var (granny, events) = (game.Granny, new List<string>());
        granny.DenturesBreaker.OnDisconnect += () => events.Add("out");
        granny.DenturesBreaker.OnConnect += () => events.Add("in");

        game.Player.Interact(game.Thing("Toy").SceneObject)
            .LookAt(granny.Lips.Position + Vector3.Up * 0.1f)
            .Throw()
            .Wait(4);
        Assert.Equal(["out"], events);
        Assert.Equal(1, granny.Face.BlendshapeAnimator.GetBlendShape(FaceShapes.Gums));
        Assert.Equal(1, granny.Face.BlendshapeAnimator.GetBlendShape(FaceShapes.Toothless));
        Assert.InRange(granny.Dentures.Transform.Position.Y, 0, 0.1f);

        game.Player.StandBy(granny.Dentures).Interact(granny.Dentures);
        Assert.NotNull(game.Held);
        // The block's top is at 0.9 and its edges are at x 0.4 and z 1.2, so the cat stands near a
        // corner, close to her face. Holding the teeth near the lips is enough, as no drop is
        // made.
        game.Player.StandAt(new(0.47f, 0.9f, 1.35f)).LookAt(granny.Lips.Position).Wait(1);

        Assert.Equal(["out", "in"], events);
        Assert.Null(game.Held);
        Assert.Equal(0, granny.Face.BlendshapeAnimator.GetBlendShape(FaceShapes.Gums));
        Assert.False(granny.Dentures.SceneObject.IsActiveSelf);
        Assert.Equal(0, granny.Face.BlendshapeAnimator.GetBlendShape(FaceShapes.Toothless));

        // Knocks them out a second time to show that refitted teeth can still come loose and do
        // not fall through the floor.
        granny.DenturesBreaker.Disconnect();
        game.RunSeconds(4);
        Assert.InRange(granny.Dentures.Transform.Position.Y, 0, 1);
    }

    [Theory]
    [InlineData("Idle", 1)]
    [InlineData("TalkPhone", 0)]
    public void She_eats_what_flies_into_her_mouth_unless_she_is_busy(string state, int expectedMeals)
    {
        using var game = new BodyGame();
        var meals = 0;
        game.Granny.Mouth.OnEat += _ => meals++;
        // The state is entered without a fade and given two frames, so she is already in it when
        // the fish arrives.
        game.Granny.Animator.ChangeTo(Animator.Hash(state), SharedAnimatorLayers.Base, 1, 0);
        game.RunFrames(2);

        game.Hurl(Fishes.Sardine(), game.Granny.Lips.Position, 2);
        game.RunSeconds(1.2f);

        Assert.Equal(expectedMeals, meals);
    }

    [Fact]
    public void The_jaw_follows_its_drive_while_she_walks_until_a_helmet_locks_it_and_hides_her_anger()
    {
        using var game = new BodyGame(scene => HatStands.Hat(scene, new(-2, 0, 0), SocketCategory.Helmet));
        var (granny, socket) = (game.Granny, game.Granny.HelmetSocket);
        granny.Mouth.UpdateMouth(1);
        game.Walk(new(2, 0, 4));
        // A drive of 1 must open the jaw to 20 degrees, give or take 2, even while the walk
        // animates the rest of her.
        Assert.Equal(20, Opening(), 2f);

        granny.Mouth.UpdateMouth(0);
        game.RunSeconds(0.5f);
        socket.ForceAttach(game.Scene.Find<Socketable>()!);
        granny.Face.ChangeTo(Emotions.Angry);
        // Asks for an open mouth and an angry face while the helmet is on. Both must stay at zero
        // now and appear once it comes off, which shows the requests are held back and not lost.
        granny.Mouth.UpdateMouth(1);
        game.RunSeconds(0.5f);
        Assert.Equal(0, Opening(), 2f);
        Assert.Equal(0, granny.Face.BlendshapeAnimator.GetBlendShape(FaceShapes.Angry));

        socket.ForceUnattach(dueToDisabling: false);
        game.RunSeconds(0.25f);
        Assert.InRange(granny.Face.BlendshapeAnimator.GetBlendShape(FaceShapes.Angry), 0.9f, 1);
        Assert.InRange(Opening(), 10, 32);

        // Euler angles may wrap, so a jaw at 359 degrees is read as -1 and still counts as nearly
        // shut.
        float Opening() => Scalar.DeltaAngle(0, granny.Jaw.AnimBone.LocalEulerAngles.X);
    }

    [Fact]
    public void A_helmet_thrown_at_her_head_stays_on_it_as_she_walks()
    {
        using var game = new BodyGame(scene => scene.Put(Helmets.Diving(), 0, 0, 0.7f));
        var helmet = game.Scene.Require<Socketable>();
        game.Player.Interact(helmet).StandAt(new(0, 0, 1.8f)).LookAt(game.Granny.HelmetSocket).Throw().Wait(1);
        Assert.True(helmet.IsAttached);

        game.Walk(new(2, 0, 4));

        // Checked after the walk, so the helmet must have followed the moving head and not merely
        // have touched it.
        Assert.InRange(
            Vector3.Distance(helmet.SocketAttachPoint.Position, game.Granny.HelmetSocket.Transform.Position),
            0,
            0.03f
        );
        // When worn, the helmet's forward axis points against that of the head, to within about 26
        // degrees.
        Assert.True(Vector3.Dot(helmet.Transform.Forward, game.Granny.Head.Forward) < -0.9f);
    }
}
