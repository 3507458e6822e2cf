/*
 * Runs the street people's actions on one person and checks what can be seen of them: blackboard
 * flags, particles, face, animator layers and gaze. xUnit creates the class anew for each case, so
 * each has its own PersonGame, which Dispose ends. A test begins an action through _game, lets
 * time run, then finishes or interrupts it and reads the person's state.
 */
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.StreetPeople;
using Housecat.Game.Characters.StreetPeople.Girl;
using Housecat.Game.Characters.StreetPeople.Smoker;
using Housecat.Game.Characters.StreetPeople.Teaman;
using Housecat.Game.Tests.Characters.People;
using static Housecat.Game.Tests.Characters.People.PersonGame;

namespace Housecat.Game.Tests.Characters.StreetPeople;

public sealed class StreetPeopleTests : IDisposable
{
    /// <summary>
    /// This setup runs for each case, including those whose action needs neither the sensors nor
    /// the hand.
    /// </summary>
    private readonly PersonGame _game = new(
        ActorPersonality.PedestrianFirst,
        (mind, body) =>
        {
            mind.Sense(new CatDetectionSensor());
            mind.Sense(new CatClawsSensor());
            // The solver starts at weight 0, so it does not bend the arm until something raises
            // the weight.
            body.Modules.Add(
                new StrokingHand
                {
                    _arm = body.Figure.Add(
                        new ChainSolver { Weight = 0, Bones = [body.Bone(HumanBone.RightLowerArm), body.Head] }
                    ),
                }
            );
        }
    );

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(false, 1f)]
    [InlineData(true, 0.7f)]
    public void A_passer_by_may_be_put_to_sleep_only_once_settled(bool isGirl, float settlesAfter)
    {
        // The two branches share no type of their own, so Begin is told Chore and both convert to
        // that.
        var action = _game.Begin<Chore>(
            isGirl
                ? new StreetGirlPoseAction { _isCanBeDeactivated = MaySleep, _direction = Vector3.Back }
                : new TeamanSitIdleAction { _isCanBeDeactivated = MaySleep }
        );

        // RunUntil returns the seconds that passed, so the flag may rise neither early nor late:
        // between 1 and 1.15 for the tea man, between 0.7 and 0.85 for the girl.
        Assert.InRange(
            _game.RunUntil(() => _game.Flag(MaySleep), withinSeconds: 2),
            settlesAfter,
            settlesAfter + 0.15f
        );
        // No frame runs between these two lines, so the interruption itself has to clear the flag.
        action.InterruptAction();
        Assert.False(_game.Flag(MaySleep));
    }

    [Fact]
    public void Every_drag_makes_smoke_and_every_tap_drops_ash()
    {
        var (smoke, ash) = (Puff(), Puff());
        var drag = new SmokerSmokeAction { _breathOutParticles = smoke, _duration = 1 };
        var tap = new SmokerShakeOffAction { _shakeOffParticles = ash, _duration = 1 };

        // The same two action objects go round twice, so an action that worked only the first time
        // would fail in the second round.
        for (var round = 0; round < 2; round++)
        {
            _game.Finish(_game.Begin(drag));
            Assert.Equal((true, false), (smoke.IsPlaying, ash.IsPlaying));
            _game.Finish(_game.Begin(tap));
            Assert.Equal((false, true), (smoke.IsPlaying, ash.IsPlaying));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_girl_pets_until_interrupted_and_talks_only_meanwhile(bool talks)
    {
        // Equal bounds take the chance out of the cooldown: talk falls due after one second, well
        // within the 2.6 that each run lasts.
        var petting = new StreetGirlPetAction
        {
            _periodicTalk = talks,
            _periodicTalkMinCooldown = 1,
            _periodicTalkMaxCooldown = 1,
        };
        for (var run = 0; run < 2; run++)
        {
            _game.Begin(petting);
            _game.RunSeconds(2.6f);
            Assert.Equal(talks, _game.Person.Face.IsState(Emotions.TalkHappy));
            // The body plays its talking clip in both cases; only the face depends on
            // _periodicTalk.
            Assert.True(_game.Plays(StreetGirlAnimations.TalkWithCat, StreetGirlAnimations.BodyTop));

            petting.InterruptAction();
            _game.RunSeconds(2.6f);
            Assert.True(_game.Person.Face.IsState(Emotions.Happy));
            Assert.Equal(0, _game.Person.Animator.GetLayerWeight(StreetGirlAnimations.BodyTop));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Knocked_over_they_lie_until_they_are_up_and_then_sulk_for_a_while(bool isGirl)
    {
        // The cup is shown and the flag set beforehand, so a false further down can only come from
        // what happens after this.
        _game.Module<TeacupWeapon>().Show();
        _game.Module<ActorBlackboard>().SetValue(Done, true);
        _game.Person.Ragdoll.ForceFall(Home, Vector3.Up);
        var lying = _game.Begin<ActorAction>(
            isGirl
                ? new StreetGirlStandUpAction { _angryFaceDuration = 2 }
                : new TeamanStandupAction
                {
                    _angryFaceDuration = 2,
                    _resetState = Done,
                    _stool = _game.Spawn(new SceneObject("Stool")).Add<Rigidbody>(),
                }
        );
        _game.RunSeconds(1);
        Assert.True(_game.Plays(SharedAnimations.Knockout));
        // The tea man hides his cup and clears his _resetState. The girl's action is given no such
        // state, so both values stay true for her.
        Assert.Equal((isGirl, isGirl), (_game.Module<TeacupWeapon>().IsShowed, _game.Flag(Done)));

        _game.Person.Ragdoll.StandUp();
        _game.Finish(lying, withinSeconds: 0.1f);
        Assert.True(_game.Plays(isGirl ? SharedAnimations.Idle : TeamanAnimations.SitIdle));
        Assert.True(_game.Module<TeacupWeapon>().IsShowed);
        // The anger outlasts the action. Counted from its end, between 1 and 2 seconds must pass
        // before the face changes.
        Assert.InRange(_game.RunUntil(() => !_game.Person.Face.IsState(Emotions.Angry), withinSeconds: 3), 1, 2);
    }

    [Fact]
    public void The_tea_man_glares_as_hard_as_the_face_he_had_and_cools_with_his_temper()
    {
        float FaceWeight() => _game.Person.Animator.GetLayerWeight(SharedAnimatorLayers.Face);
        // This weight of 0.8 is what the glare is measured against below, and the 1.5 seconds let
        // the face reach it.
        _game.Person.Face.ChangeTo(Emotions.Happy, 0.8f);
        _game.RunSeconds(1.5f);

        var glare = _game.Begin(new AngryAtCatClawSideAction());
        _game.RunSeconds(0.2f);
        Assert.True(_game.Person.Face.IsState(Emotions.Angry));
        Assert.InRange(FaceWeight(), 0.7f, 0.8f);
        Assert.Same(_game.Player.Locomotion.Rig.Head, _game.Person.IK.LookingIK.ActiveLookTransform);

        _game.RunSeconds(2);
        // About 2.2 seconds into the glare the weight has dropped from nearly 0.8 to about half of
        // that, while the face is still the angry one.
        Assert.InRange(FaceWeight(), 0.3f, 0.45f);
        glare.InterruptAction();
        // The gaze must let go within the interrupting call, whereas the angry face is given up to
        // a second to fade.
        Assert.False(_game.Person.IK.LookingIK.HasTarget);
        _game.RunUntil(() => !_game.Person.Face.IsState(Emotions.Angry), withinSeconds: 1);
    }

    /// <summary>
    /// A puff emits for 0.5 seconds and its particles live for 0.1, so it is over after about 0.6.
    /// That is short enough for it to have stopped by the end of the other action, which the
    /// smoker's test relies on.
    /// </summary>
    private ParticleSystem Puff()
    {
        var puff = _game.Spawn(new SceneObject("Puff"));
        // Switched off before the particle system is added, so that it does not play before an
        // action uses it.
        puff.SetActive(false);
        return puff.Add(
            new ParticleSystem
            {
                IsLooping = false,
                Duration = 0.5f,
                StartLifetime = 0.1f,
            }
        );
    }
}
