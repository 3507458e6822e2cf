/*
 * Plays pranks with the cat's own paw and checks what they do to her hair, her mouth or her
 * balance, and in some cases that she then gets the cat. Each test case has its own instance and
 * so its own game, and the properties look things up anew whenever they are read. Fetch comes
 * first and takes long enough for her to sit down. The cat is then placed by offsets in the living
 * room and aimed at her head or lips, whose positions move with her. LetHerGetUp, AwaitRevenge and
 * AwaitDeath play out what follows.
 */
using Housecat.Content.Characters.Granny;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Pranks.Hair;
using Housecat.Game.Props.Pranks.Mouths;
using Housecat.Game.Props.Pranks.Shocks;
using Housecat.Game.Props.Pranks.Traps;
using Housecat.Game.Props.Sockets;
using Housecat.Testing.Game;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.House;

/// <summary>Each prank is fetched from where it lies and played on a Granny who is going about her day.</summary>
public sealed class PranksAtHomeTests : IDisposable
{
    private readonly TestGame _game = TestGame.In(SceneType.GrannyHouseScene);

    private TestPlayer Player => _game.Player;

    private ActorRagdoll Granny => _game.Scene.Require<ActorRagdoll>();

    private HairGrowRotation Hair => _game.Scene.Require<HairGrowRotation>();

    private Vector3 Head => Granny.Rig.Head.Position;

    /// <summary>
    /// The point where her dentures come out serves as the position of her lips.
    /// </summary>
    private Vector3 Lips => _game.Scene.Require<ActorDenturesBreaker>()._spawnPoint.Position;

    /// <summary>
    /// The red channel of the second paintable holds the length: near 0 where hair is cropped and
    /// near 1 where it is fully grown.
    /// </summary>
    private float[] HairLengths =>
        [.. Hair.PaintableContainer.Paintables[1].PaintTexture.Pixels.ToArray().Select(pixel => ((Colour)pixel).R)];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_clamp_is_put_in_her_hair_from_the_back_of_the_sofa_and_the_helmet_knocks_it_off()
    {
        var clamp = Fetch(_game.Scene.Require<HairClampWearing>().SceneObject).Require<Socketable>();
        GetBehindHer().Drop().Wait(1);
        Assert.True(clamp.IsAttached);

        var preview = _game.Scene.Require<SocketPreview>();
        Fetch(Thing("Diving helmet"));
        // Holding a thing that fits a socket on her shows the outline. Once it has been thrown,
        // outline and fill must both be gone.
        Assert.True(preview._outline.IsActiveInHierarchy);
        Player.StandAt(InLivingRoom(3.45f, 4.9f)).LookAt(Head + Vector3.Up * 0.2f).Throw().Wait(1);
        Assert.False(clamp.IsAttached);
        Assert.False(preview._outline.IsActiveInHierarchy);
        Assert.False(preview._fill.IsActiveInHierarchy);
    }

    [Fact]
    public void The_clipper_crops_her_while_she_watches_television()
    {
        Fetch(_game.Scene.Require<HairClipper>().SceneObject);
        // With the button held, the view goes 20 one way and then 40 back, ending 20 beyond its
        // start, so that the clipper sweeps across her head.
        GetBehindHer().Holding(MouseButton.Right, () => Player.Wait(1).Turn(0, -20).Wait(0.5f).Turn(0, 40).Wait(0.5f));
        // One cropped spot is enough, hence the minimum. The growing tools are judged by the
        // maximum for the same reason.
        Assert.InRange(HairLengths.Min(), 0, 0.15f);
    }

    [Theory]
    [InlineData("Hair spray")]
    [InlineData("Hair-growing gun")]
    public void The_spray_and_the_gun_grow_her_hair(string tool)
    {
        Fetch(Thing(tool));
        GetBehindHer().LookAt(Head + Vector3.Up * 0.2f).Squeeze(1.5f);
        Assert.InRange(HairLengths.Max(), 0.9f, 1);
    }

    [Fact]
    public void The_helmet_is_thrown_on_and_she_wears_it_on_her_round()
    {
        var helmet = Fetch(Thing("Diving helmet")).Require<Socketable>();
        Player.StandAt(InLivingRoom(3.45f, 4.9f)).LookAt(Head + Vector3.Up * 0.2f).Throw().Wait(1);
        Player.StandAt(InLivingRoom(4.3f, 4.9f));
        Assert.True(helmet.IsAttached);
        // Her bun may not be drawn while the helmet covers it.
        Assert.False(_game.Scene.Require<HairBunBreaker>()._renderer!.Enabled);

        // Both facts together mean that she has finished watching and stood up, so the distance
        // below tests whether the helmet goes along with her.
        _game.RunUntil(() => Knows(GrannyFacts.Watched) && Knows(!GrannyFacts.Seated), withinSeconds: 70);
        Player.Wait(1);
        Assert.InRange(Vector3.Distance(helmet.SocketAttachPoint.Position, Head), 0, 0.35f);
    }

    [Fact]
    public void The_shocker_fells_her_and_she_gets_up_and_takes_her_revenge()
    {
        Fetch(Reward<Shocker>());
        Player.StandAt(InLivingRoom(2.95f, 4.55f)).LookAt(InLivingRoom(2.5f, 4.1f, 0.35f));
        Player.HoldUntil(MouseButton.Right, () => Granny.IsFallen, withinSeconds: 2);
        AwaitRevenge();
    }

    [Fact]
    public void She_slips_on_a_peel_left_in_the_doorway()
    {
        Fetch(Reward<Banana>());
        Player.StandAt(InLivingRoom(6.35f, 3f)).LookAt(InLivingRoom(6.35f, 3.6f)).Drop();
        // Takes the cat away from the peel, as she has to step on it on her own round. That can
        // take long, hence the 200 seconds.
        Player.StandAt(InLivingRoom(7.3f, 5.5f));
        _game.RunUntil(() => Granny.IsFallen, withinSeconds: 200);
        LetHerGetUp();
    }

    [Fact]
    public void A_candlestick_in_the_mouth_knocks_her_teeth_out()
    {
        Fetch(Thing("Candlestick"));
        Player.StandAt(InLivingRoom(2.6f, 4.75f)).LookAt(Lips + Vector3.Up * 0.03f).Throw();
        Assert.True(_game.Scene.Require<ActorDenturesBreaker>().IsBroken);
        AwaitRevenge();
    }

    [Fact]
    public void Cat_food_dropped_into_her_mouth_makes_her_sick_and_she_blames_the_cat()
    {
        // Of the cat food in the house the piece with the greatest Z is taken, which makes the
        // choice independent of search order.
        Fetch(
            _game
                .Scene.FindAll<Food>()
                .Where(food => food.FoodType == FoodType.CatFood)
                .MaxBy(food => food.Transform.Position.Z)!
                .SceneObject
        );
        // The cat stands half a metre up and aims 0.3 above the lips, so that the food falls into
        // her mouth when it is let go.
        Player.StandAt(InLivingRoom(2.87f, 3.95f, 0.5f)).LookAt(Lips + Vector3.Up * 0.3f).Drop();

        var mouth = _game.Scene.Require<ActorMouthOpener>();
        _game.RunUntil(() => mouth._pukeParticles.IsPlaying, withinSeconds: 3);
        // She is still seated and has not fallen, so there is no getting up to wait for and the
        // test goes straight to AwaitDeath.
        Assert.True(Knows(GrannyFacts.Seated));
        AwaitDeath();
    }

    private bool Knows(ActorState state) =>
        _game.Scene.Require<ActorAI>().GetModule<ActorWorldStates>()!.WorldData.Holds(state);

    private SceneObject Thing(string name) => _game.Scene.FindNamed(name)!;

    /// <summary>
    /// The height comes last and defaults to the floor, unlike in Vector3: (2.5, 3.27, 1) means x
    /// 2.5, z 3.27 and one metre up.
    /// </summary>
    private Vector3 InLivingRoom(float x, float z, float y = 0) =>
        Thing("Living room").Transform.Position + new Vector3(x, y, z);

    private SceneObject Reward<T>()
        where T : Component
    {
        // The component need not be there when the scene starts, so it gets up to 5 seconds to
        // appear before it is required.
        _game.RunUntil(() => _game.Scene.Find<T>() is not null, withinSeconds: 5);
        return _game.Scene.Require<T>().SceneObject;
    }

    /// <summary>Returns once she has settled in front of the television.</summary>
    private SceneObject Fetch(SceneObject thing)
    {
        Player.StandBy(thing).LookAt(thing).Interact().Wait(3);
        // Fails here with the thing's name. Otherwise a missed grab would only show later, as a
        // prank without effect.
        Assert.True(thing.Require<GrabbableObject>().IsGrabbed, $"{thing} was not taken");
        return thing;
    }

    private TestPlayer GetBehindHer()
    {
        // The spot is a metre up behind her, and the look is aimed above her head so that what is
        // let go comes down on it.
        Player.StandAt(InLivingRoom(2.5f, 3.27f, 1)).LookAt(Head + Vector3.Up * 0.35f).Wait(0.5f);
        return Player;
    }

    /// <summary>She lies there for as long as the cat is near, or looking.</summary>
    private void LetHerGetUp()
    {
        // The target at z -9 makes the cat look away from her, and the spot keeps it at a
        // distance, so that both reasons for staying down are gone.
        Player.StandAt(InLivingRoom(3.6f, 1.2f)).LookAt(InLivingRoom(3.6f, -9));
        _game.RunUntil(() => !Granny.IsFallen, withinSeconds: 15);
    }

    private void AwaitRevenge()
    {
        LetHerGetUp();

        // Where she looks for whoever did it depends on how she fell.
        var (body, people) = (Granny.Rig.MovingBody.Transform, _game.Service<ActorsContainer>());
        // Up to eight times, a second each, the cat is put where she should see it, worked out
        // anew because she turns. InSightOf tries straight ahead, then 25 and 50 degrees to either
        // side, and takes the first clear spot, or straight ahead if none is clear. The loop stops
        // once she is after the cat.
        for (var look = 0; look < 8 && people.CatPursuit is null; look++)
            Player.StandAt(InSightOf(body)).Wait(1);
        AwaitDeath();
    }

    /// <summary>Before her, and not under the sofa.</summary>
    private Vector3 InSightOf(Transform body) =>
        new[] { 0, 25, -25, 50, -50 }
            .Select(degrees => (body.Position + Quaternion.Euler(0, degrees, 0) * body.Forward).WithY(0f))
            .FirstOrDefault(IsInSight, body.Position + body.Forward);

    /// <summary>
    /// The line runs from her head to 0.3 above the spot, about where a cat's body would be, and
    /// any scenery on it means she cannot see the cat.
    /// </summary>
    private bool IsInSight(Vector3 spot) =>
        !_game.Runtime.Physics.Linecast(Granny.Rig.Head.Position, spot + Vector3.Up * 0.3f, GameLayers.Scenery);

    private void AwaitDeath()
    {
        var death = _game.Scene.Require<CatDeathAnimator>();
        // The 30 seconds cover her whole way to the cat and the blow, counted from this call.
        _game.RunUntil(() => death.IsDead, withinSeconds: 30);
    }
}
