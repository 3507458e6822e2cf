/*
 * Runs the dog's resting, pastime and leg code in a fresh DogGame per test and checks what it
 * leaves behind. The actions report through three blackboard facts that are registered once and
 * shared by the tests. Rest starts a sit with a fixed direction and duration, and State reads the
 * facts back together with the mover's permission to move, so one tuple comparison covers an
 * action's whole outcome. The later tests skip the actions and drive the foot IK, the ragdoll and
 * the gait module directly, switching off neighbouring modules that would blur the result.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Walking;
using Housecat.Game.Characters.Dog;
using Housecat.Game.Characters.Dog.Legs;
using Housecat.Game.Characters.Dog.Routines;

namespace Housecat.Game.Tests.Characters.Dog;

public sealed class DogRoutineTests
{
    /// <summary>
    /// Must stay above the three facts: static fields are initialised in textual order, and each
    /// fact is made by calling Book.
    /// </summary>
    private static readonly FactBook Book = new();
    private static readonly int Doing = Book.Add(StateCategory.Blackboard);
    private static readonly int Done = Book.Add(StateCategory.Blackboard);
    private static readonly int MaySleep = Book.Add(StateCategory.Blackboard);

    /// <summary>
    /// The duration range has equal ends, so a rest lasts one second with no randomness, and the
    /// tests can finish it within 1.2 seconds.
    /// </summary>
    private static DogChillAtHouse Rest(DogGame game) =>
        game.Begin(
            new DogChillAtHouse
            {
                _chillingAtHouseBlackboardState = Doing,
                _chilledAtHouseBlackboardState = Done,
                _isCanBeDeactivated = MaySleep,
                _sittingDirection = Vector3.Right,
                _sittingDurationRange = new(1, 1),
            }
        );

    /// <summary>
    /// Keep the order Doing, Done, MaySleep, CanMove in mind when reading the asserts, as they
    /// compare bare tuples of booleans.
    /// </summary>
    private static (bool Doing, bool Done, bool MaySleep, bool CanMove) State(DogGame game)
    {
        var flags = game.The<ActorBlackboard>();
        return (flags.GetValue(Doing), flags.GetValue(Done), flags.GetValue(MaySleep), game.The<ActorMover>().CanMove);
    }

    [Fact]
    public void The_dog_sits_down_stays_down_through_a_second_rest_and_gets_up()
    {
        using var game = new DogGame();
        var rest = Rest(game);
        // MaySleep serves as the signal that the dog has turned and is down, so the pose and
        // heading are checked after it.
        game.RunUntil(() => State(game).MaySleep, withinSeconds: 6);
        Assert.True(game.IsPlaying(DogAnimations.Sit));
        // The sitting direction is Vector3.Right, so an X of 0.95 allows roughly 18 degrees of
        // error.
        Assert.True(game.Body.Forward.X > 0.95f);
        game.Finish(rest, withinSeconds: 1.2f);
        // Doing stays set and movement stays barred although the rest is over: the dog is still
        // sitting, and getting up is left to DogStopChillAtHouse.
        Assert.Equal((true, true, false, false), State(game));
        Assert.InRange(game.The<FootPlanter>().Weight, 0, 0.05f);

        // The second rest starts from the sitting pose and must also end within 1.2 seconds, which
        // leaves no time to sit down anew. One idle sound over both rests shows that the sit was
        // not replayed.
        game.Finish(Rest(game), withinSeconds: 1.2f);
        Assert.Single(game.TimesOf(game.Sounds.DogIdle));

        // Finish returns the time the action took, here about one second of the two allowed.
        // Afterwards Done is still set, as getting up clears Doing and gives back movement without
        // undoing the finished rest.
        Assert.Equal(
            1,
            game.Finish(game.Begin(new DogStopChillAtHouse { _chillingAtHouseBlackboardState = Doing }), 2),
            0.1f
        );
        Assert.Equal((false, true, false, true), State(game));
    }

    [Fact]
    public void A_fall_ends_the_rest_and_frees_the_paws()
    {
        using var game = new DogGame();
        var rest = Rest(game);
        game.RunUntil(() => State(game).MaySleep, withinSeconds: 6);

        // The fall comes before the interruption, so the rest is cut short while the dog is
        // already a ragdoll. The foot IK then has to stay ignored until StandUp, or it would hold
        // the paws of a limp body.
        game.The<ActorRagdoll>().ForceFall(default, default);
        rest.InterruptAction();

        Assert.Equal((false, false, false, true), State(game));
        Assert.True(game.The<LocomotionFootIK>().IsForceIgnore);
        game.The<ActorRagdoll>().StandUp();
        Assert.False(game.The<LocomotionFootIK>().IsForceIgnore);
    }

    [Fact]
    public void A_pastime_is_done_only_if_it_runs_its_time()
    {
        using var game = new DogGame();
        var idle = game.Begin(new DogIdleAction { _doingBlackboardState = Doing, _didBlackboardState = Done });
        game.RunSeconds(0.5f);
        Assert.True(State(game).Doing);
        // Half a second in, the pastime is still running, so the interruption must clear Doing
        // without setting Done. The sniff below runs its full second and does set it.
        idle.InterruptAction();
        Assert.Equal((false, false, false, true), State(game));

        game.Finish(
            game.Begin(
                new DogSniffAction
                {
                    _doingBlackboardState = Doing,
                    _didBlackboardState = Done,
                    _duration = 1,
                }
            ),
            1.2f
        );
        Assert.Equal((false, true, false, true), State(game));
    }

    [Theory]
    [InlineData(false, 0f)]
    [InlineData(true, 0.04f)]
    public void Planted_paws_stay_put_when_the_body_is_nudged(bool isIgnored, float slide)
    {
        using var game = new DogGame();
        // The FootPlanter also works on the legs, so it is switched off to leave LocomotionFootIK
        // as the one under test.
        game.The<FootPlanter>().Enabled = false;
        var (footing, animator) = (game.The<LocomotionFootIK>(), game.The<ActorAnimator>().Animator);
        footing.IsForceIgnore = isIgnored;
        var paws = footing.Legs.ToArray().Select(leg => animator.Bone(leg.Bone)).ToArray();
        var before = Array.ConvertAll(paws, paw => paw.Position.Z);

        // The body moves 0.04 forward. With the IK ignored the paws ride along by 0.04, otherwise
        // they stay at 0; the tolerance of 0.01 keeps the two cases apart.
        game.The<ActorMover>().PlaceAt(DogGame.Home + Vector3.Forward * 0.04f);
        game.RunSeconds(0.3f);

        Assert.All(paws, (paw, i) => Assert.Equal(slide, paw.Position.Z - before[i], 0.01f));
    }

    [Fact]
    public void A_paw_sounds_once_as_it_lands_and_a_pinned_toe_never_creeps()
    {
        using var game = new DogGame();
        var footing = game.The<LocomotionFootIK>();
        // Swaps the animated load bone for a point the test moves by hand. Its position X and Y
        // carry the front paws' loads and its Euler X and Y the hind paws' loads, as StickDog's
        // Loaded writes them.
        var loads = footing._locomotionWeigths = game.Point(0, 0);
        var toe = footing.Legs[0].ToeBone = new SceneObject("Toe", game.Body.SceneObject).Transform;
        // A hair below zero must not read as a full turn.
        loads.LocalEulerAngles = new(-0.01f, -0.01f, 0);
        game.RunSeconds(1);

        // Two loads just short of full, of which one has to count as a landing and the other not,
        // hence a single footstep. The body then shifts by 0.04 while the toe must keep its place
        // in the world.
        loads.LocalPosition = new(0.99f, 0.98f, 0);
        game.The<ActorMover>().PlaceAt(DogGame.Home + Vector3.Forward * 0.04f);
        game.RunSeconds(0.3f);
        Assert.Single(game.TimesOf(game.Sounds.DogFootsteps));
        Assert.Equal(DogGame.Home.Z, toe.Position.Z, 0.002f);

        // The front paws lift and both hind paws land, which adds two footsteps to the first and
        // makes three. The lifted toe has to return to its zero local offset.
        loads.LocalPosition = Vector3.Zero;
        loads.LocalEulerAngles = new(1, 1, 0);
        game.RunSeconds(1);
        Assert.Equal(3, game.TimesOf(game.Sounds.DogFootsteps).Length);
        Assert.Equal(0, toe.LocalPosition.Length(), 0.002f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_falling_dog_is_thrown_only_by_a_cat_on_the_move(bool isRunning)
    {
        using var game = new DogGame();
        // Takes distance out of the impulse, so that the cat's movement decides the outcome.
        game.The<DogFallImpulse>().distanceMultiplier = 0;
        var ragdoll = game.The<ActorRagdoll>();

        game.Player.Holding(
            isRunning ? Key.W : Key.Z,
            () =>
            {
                // The fall happens inside the callback, while the key is still held and the cat is
                // still moving. Two frames then let the impulse show up as bone velocity.
                game.RunSeconds(0.5f);
                ragdoll.ForceFall(default, default);
                game.RunFrames(2);
            }
        );

        Assert.Equal(isRunning, ragdoll.RagdollMixer.Bones[0].Body.Velocity.Z > 1.5f);
    }

    [Fact]
    public void Running_shifts_the_gait_by_half_a_cycle_and_allocates_nothing()
    {
        using var game = new DogGame();
        // Keeps footstep sounds out of the allocation count below.
        game.The<LocomotionFootIKSound>().Enabled = false;
        game.The<ProceduralLegsModule>()._galopChangingSpeed = 20;
        var (animator, mover) = (game.The<ActorAnimator>().Animator, game.The<ActorMover>());
        mover.RotateTo(Vector3.Back, 0);
        mover.SetMovementSpeed(isRunning: true);
        mover.StartMoving();

        // Two seconds let the gait offset settle near 0.5 and put start-up allocations before the
        // measured frames.
        game.RunSeconds(2);

        Assert.Equal(0.5f, animator.GetFloat(ProceduralLegsModule.GalopCycleOffset), 0.02f);
        Assert.Equal(0, game.AllocatedIn(frames: 30));
    }
}
