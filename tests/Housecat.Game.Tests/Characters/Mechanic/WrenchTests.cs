/*
 * Tests how the mechanic punishes the cat with a thrown wrench, and what a dropping on his head
 * sets off. Punishment builds the action together with its wrench; Armoury puts it into a game
 * without reflexes, so those tests begin it themselves, while the first test lets his reflexes
 * choose it. Dodge plays a whole throw that misses and leaves the wrench on the floor, where the
 * later steps of a test pick it up. Results are read from the cat's death, his ragdoll, the
 * wrench's state and the Armed and Sensed facts.
 */
using Housecat.Content.Characters.People;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Mechanic;
using Housecat.Game.Characters.Mechanic.Reactions;
using Housecat.Game.Characters.Mechanic.Senses;
using Housecat.Game.Characters.People.Chasing;
using Housecat.Game.Props.Pigeons;
using Housecat.Game.Tests.Characters.People;
using Housecat.Game.World.Surfaces;
using static Housecat.Game.Tests.Characters.People.PersonGame;

namespace Housecat.Game.Tests.Characters.Mechanic;

public sealed class WrenchTests
{
    [Fact]
    public void Hit_by_a_dropping_he_finds_the_cat_and_of_his_own_accord_knocks_it_out_with_the_wrench()
    {
        using var game = new PersonGame(
            ActorPersonality.Mechanic,
            (mind, body) =>
            {
                mind.Sense(new PoopSensor { _wasPoopedState = Sensed });
                // The two reflexes form a chain: the dropping makes Sensed hold, which starts the
                // look up; once he has found the cat Armed holds, and that starts the throw.
                mind.Reflexes("Temper")
                    .Urgent("Throw", Punishment(body), when: [Armed], then: [!Armed])
                    .Urgent("Look up", new ObservePooped(), when: [Sensed], then: [!Sensed]);
            }
        );

        DropOn(game.Scene, game.Person);
        game.RunUntil(() => IsCatDead(game), withinSeconds: 10);

        Assert.False(game.Person.Ragdoll.IsFallen);
        Assert.False(game.Knows(Sensed));
        // One hit and one cry: the cat must not be struck a second time by the same wrench.
        Assert.Equal((1, 1), (game.Heard(game.Sounds.MechanicHitImpact), game.Heard(game.Sounds.MeowHit)));
    }

    [Fact]
    public void With_the_cat_out_of_sight_a_dropping_only_makes_him_look_about()
    {
        using var game = new PersonGame(
            ActorPersonality.Mechanic,
            (mind, _) => mind.Sense(new PoopSensor { _wasPoopedState = Sensed })
        );
        // Six metres from him, beyond the five that his vision reaches.
        game.Player.StandAt(new Vector3(0, 0, -3));
        DropOn(game.Scene, game.Person);
        game.RunUntil(() => game.Knows(Sensed), withinSeconds: 2);

        // He has no reflexes in this game, so the test begins the action itself, after the sensor
        // has noticed the dropping.
        Assert.InRange(game.Finish(game.Begin(new ObservePooped())), 4.5f, 8);

        game.RunFrames(2);
        // Armed would mean that he had found a cat to punish.
        Assert.False(game.Knows(Armed));
        Assert.False(game.Knows(Sensed));
        Assert.False(game.Person.Face.IsState(Emotions.Angry));
    }

    [Fact]
    public void A_dodged_wrench_is_harmless_on_the_floor_and_he_takes_it_back_out_of_the_paw()
    {
        using var game = Armoury(out var punishment);
        var wrench = punishment._wrenchWeapon;
        Dodge(game, punishment);

        // Taking up the wrench brings the cat into contact with it, which must not kill once it
        // has landed.
        game.Player.StandBy(wrench).Interact(wrench);
        Assert.True(wrench._surfaceMarker.IsGrabbed);
        Assert.False(IsCatDead(game));

        // The cat comes back within his reach with the wrench still in its paw.
        game.Player.StandAt(Vector3.Zero);
        game.Begin(punishment);
        // He has to get the wrench back before he can throw it, so the grab must end first and the
        // hit follow.
        game.RunUntil(() => !wrench._surfaceMarker.IsGrabbed, withinSeconds: 5);
        game.RunUntil(() => IsCatDead(game), withinSeconds: 2);
        Assert.False(game.Person.Ragdoll.IsFallen);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_wrench_fells_him_only_once_the_cat_has_had_it(bool isGrabbed)
    {
        using var game = Armoury(out var punishment);
        var wrench = punishment._wrenchWeapon;
        Dodge(game, punishment);
        // Taken and let go again, so that the cat has handled the wrench but does not hold it when
        // it flies.
        if (isGrabbed)
            game.Player.StandBy(wrench).Interact(wrench).Drop();

        // Starts at chest height half a metre to his -Z side. Without gravity it flies level, and
        // at 1 m/s the half second below carries it to him.
        wrench.Rigidbody.Position = game.Person.Mover.RootPosition + new Vector3(0, 1, -0.5f);
        wrench.Rigidbody.UsesGravity = false;
        game.RunFrames(2);
        wrench.Rigidbody.Velocity = Vector3.Forward;
        game.RunSeconds(0.5f);

        Assert.Equal(isGrabbed, game.Person.Ragdoll.IsFallen);
    }

    [Fact]
    public void A_cat_high_above_is_only_threatened_and_an_interruption_lowers_the_fist()
    {
        using var game = Armoury(out var punishment);
        var perch = new Vector3(0, 2.5f, 2.2f);
        // The block is 0.1 thick around a height of 2.4, so its top is at 2.45, just under the
        // cat's 2.5.
        CatGame.Block(game.Scene, perch.WithY(2.4f), new Vector3(0.6f, 0.1f, 0.6f));
        game.Player.StandAt(perch);

        game.Begin(punishment);
        game.RunUntil(() => game.Plays(SharedAnimations.ThreatCat, SharedAnimatorLayers.UpperBody), withinSeconds: 2);
        game.RunSeconds(0.5f);
        // The cat is above him, so he must stay about upright or lean back, not bow to the floor.
        Assert.InRange(Bow(game), -30, 10);
        punishment.InterruptAction();
        // Leaves the upper body layer time to fade, as its weight has to be exactly 0 below.
        game.RunSeconds(1.5f);

        Assert.Equal(0, game.Person.Animator.GetLayerWeight(SharedAnimatorLayers.UpperBody));
        Assert.False(punishment._wrenchWeapon.SceneObject.IsActiveSelf);
        Assert.False(game.Knows(Armed));
    }

    [Fact]
    public void He_bends_over_a_cat_at_his_feet_as_he_shakes_his_fist()
    {
        using var game = Armoury(out var punishment);
        game.Begin(punishment);
        game.RunUntil(() => game.Plays(MechanicAnimatons.Throw), withinSeconds: 2);
        // The cat steps aside during the wind-up so that the wrench misses it, then returns to
        // half a metre from him while he is still busy with it.
        game.Player.StandAt(Vector3.Right * 1.5f).Wait(2).StandAt(game.Person.Mover.RootPosition + Vector3.Back * 0.5f);

        game.RunUntil(() => game.Plays(SharedAnimations.ThreatCat, SharedAnimatorLayers.UpperBody), withinSeconds: 4);
        game.RunSeconds(1);

        // Bow is the arcsine of how far the chest's forward vector dips: 0.5 gives 30 degrees,
        // 0.94 gives 70.
        Assert.InRange(Bow(game), 30, 70);
    }

    [Fact]
    public void Interrupted_in_the_wind_up_he_throws_nothing()
    {
        using var game = Armoury(out var punishment);
        game.Begin(punishment);
        game.RunUntil(() => game.Plays(MechanicAnimatons.Throw), withinSeconds: 2);

        punishment.InterruptAction();
        // Runs on past the moment of release, so a throw that outlived the interruption would
        // show.
        game.RunSeconds(StandIn.ThrowRelease + 0.5f);

        Assert.False(punishment._wrenchWeapon.SceneObject.IsActiveSelf);
        Assert.False(game.Knows(Armed));
    }

    private static bool IsCatDead(PersonGame game) => game.Scene.Require<CatDeathAnimator>().IsDead;

    /// <summary>Degrees forward, of the chest.</summary>
    private static float Bow(PersonGame game) =>
        MathF.Asin(-game.Person.Bone(HumanBone.Chest).Forward.Y) * Scalar.RadToDeg;

    private static PersonGame Armoury(out PunishCatDistance punishment)
    {
        // A lambda cannot capture an out parameter, so the callback fills this local. It runs
        // while the game is being constructed, which is why the value is there on the next line.
        PunishCatDistance? made = null;
        var game = new PersonGame(ActorPersonality.Mechanic, (_, body) => made = Punishment(body));
        punishment = made!;
        return game;
    }

    private static PunishCatDistance Punishment(HumanBody body)
    {
        var wrench = Prop.Named("Wrench")
            .Looks(Shapes.Box(0.05f, 0.03f, 0.2f), Palette.Charcoal)
            .With(new BoxCollider { Size = new Vector3(0.05f, 0.03f, 0.2f) })
            .Loose(0.5f, InteractionObject.None, SurfaceMaterial.Wood)
            .Grabbable()
            .Under(body.Root);
        // Hidden until he uses it; tests read the active flag to tell that nothing was thrown.
        wrench.SceneObject.SetActive(false);
        return new PunishCatDistance
        {
            _spawnPoint = body.Bone(HumanBone.RightHand),
            _throwForce = 3,
            _offset = Vector3.Up * 0.4f,
            _wrenchWeapon = wrench.SceneObject.Add(
                new WrenchWeapon
                {
                    _surfaceMarker = wrench.Marker,
                    _characterAffectingCol = wrench.SceneObject.Add(new SphereCollider { Radius = 0.03f }),
                    _actorRagdoll = body.Ragdoll,
                }
            ),
        };
    }

    private static void Dodge(PersonGame game, PunishCatDistance punishment)
    {
        game.Begin(punishment);
        game.RunUntil(() => game.Plays(MechanicAnimatons.Throw), withinSeconds: 2);
        // He is already winding up when the cat moves 1.5 m to the side, so he throws but misses.
        game.Player.StandAt(Vector3.Right * 1.5f);
        Assert.False(punishment.HasThrown);
        game.RunUntil(() => punishment.HasThrown, withinSeconds: 3);

        // He scolds on, but the cat is no longer told that he aims.
        Assert.True(game.Finish(punishment) > 2);
        // HasThrown was true in mid-action and has to be false again at the end, or a second
        // punishment would start with a stale value.
        Assert.Equal((false, false), (punishment.HasThrown, IsCatDead(game)));
        // The landed wrench must count as a loose thing, which the cat can then pick up.
        Assert.Equal(SurfaceType.Dynamic, punishment._wrenchWeapon._surfaceMarker.SurfaceType);
    }

    internal static void DropOn(Scene scene, HumanBody person)
    {
        var dropping = new SceneObject("Dropping") { Layer = GameLayers.Dynamic };
        // The look is a child, so scaling it leaves the collider on the parent at its size.
        var look = new SceneObject("Look", dropping);
        dropping.Add(new SphereCollider { Radius = 0.03f });
        dropping.Add(new Rigidbody());
        var poop = dropping.Add(new Poop { _scaleRoot = look.Transform, _renderer = look.Add<MeshRenderer>() });
        // Released 0.6 m above his head, from where its rigidbody lets it fall on him.
        scene.Spawn(dropping, person.Head.Position + new Vector3(0, 0.6f, -0.05f), Quaternion.Identity);
        poop.Init();
    }
}
