/*
 * Measures what Granny notices: the reach of her sight, food that would sicken her, how long a
 * sensor stays on, a lift of the cat, and her softening towards it. xUnit makes a new instance of
 * the class for each case, so each gets its own ParlourGame, which Dispose then closes. The tests
 * reach into her modules through the game, set one input by hand, and check limits by a pair of
 * values on either side or by a narrow range of seconds.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.Characters.Granny;
using Housecat.Game.Characters.Granny.Lifting;
using Housecat.Game.Characters.People.Recoveries;
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Tests.Characters.Granny;

public sealed class GrannySensesTests : IDisposable
{
    private readonly ParlourGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void She_sees_what_is_in_front_near_enough_and_not_behind_a_wall_and_senses_what_is_at_her_heels()
    {
        _game.AwaitPhoneCall();
        var vision = _game.Module<ActorVision>();
        var ahead = _game.Module<ActorRagdoll>().Rig.HeadPivot.Forward.WithY(0).Normalized;
        // Turns her level head direction about the upright axis and steps out from the head, so
        // At(180, 0.7f) is 0.7 m straight behind her at head height.
        Vector3 At(float degrees, float metres) =>
            vision.HeadPosition + Quaternion.Euler(0, degrees, 0) * ahead * metres;

        Assert.True(vision.IsInFov(At(72, 1), useRaycast: false));
        Assert.False(vision.IsInFov(At(-75, 1), useRaycast: false));
        Assert.False(vision.IsInFov(At(0, 5.2f), useRaycast: false));
        Assert.True(vision.IsInFov(At(0, 3), useRaycast: false));
        // The same point passed without the raycast, so only something standing in the ray can
        // make it fail here.
        Assert.False(vision.IsInFov(At(0, 3), useRaycast: true));
        Assert.True(vision.IsInFovOrNear(At(180, 0.7f), radius: 0.35f, useRaycast: true));
        Assert.False(vision.IsInFovOrNear(At(180, 0.8f), radius: 0.35f, useRaycast: true));
    }

    [Theory]
    [InlineData(FoodType.Poop, 1f, true)]
    [InlineData(FoodType.Meat, 0.75f, true)]
    [InlineData(FoodType.Meat, 0.85f, false)]
    [InlineData(FoodType.Bread, 0f, false)]
    [InlineData(FoodType.Bread, 1.8f, true)]
    public void Filth_raw_meat_and_anything_burnt_disagree_with_her(FoodType type, float cooked, bool isPoisonous)
    {
        var food = _game.Spawn(Fishes.Sardine().SceneObject).GetOrAdd<Food>();
        food.FoodType = type;
        _game.RunFrames();
        // Burning starts at 1.5, so bread at 1.8 is bad, while meat turns harmless somewhere
        // between 0.75 and 0.85, short of the full 1.
        food.AddStepToCookDonennes(cookedValue: 1, burnedValue: 1.5f, cooked);

        Assert.Equal(isPoisonous, _game.Module<PoisonedSensor>().IsPoisonous(food));
    }

    [Fact]
    public void A_timed_sensor_counts_from_its_last_activation()
    {
        var sensor = _game.Module<SocketAttachedSensor>();
        _game.Brain.IsActive = false;
        sensor.ActivateSensor();
        _game.RunSeconds(1.5f);
        sensor.ActivateSensor();

        // Counted from the first activation, only about 0.5 s would be left; a full 2 s shows that
        // the second call restarted the clock.
        Assert.InRange(_game.RunUntil(() => !sensor.Value, withinSeconds: 3), 1.95f, 2.05f);
    }

    [Fact]
    public void Half_a_lift_carries_the_cat_half_way_to_her_hands()
    {
        _game.AwaitPhoneCall();
        var rig = _game.Module<ActorRagdoll>().Rig;
        var lift = _game.Brain.SceneObject.Add(
            new ActorCatLifting
            {
                _armatureLeftHand = rig.HandLeft,
                _armatureRightHand = rig.HandRight,
                _armatureHead = rig.Head,
            }
        );
        var start = _game.Player.Locomotion.Rigidbody.Position;

        lift.UpdateLift(0.5f, 0f, start, Quaternion.Identity);
        _game.RunFrames(2);

        // The hands are read after the frames have run, so the expected point uses where they are
        // now and not where they were when the lift began.
        var halfWay = Vector3.Lerp(start, (rig.HandLeft.Position + rig.HandRight.Position) / 2, 0.5f);
        Assert.InRange(Vector3.Distance(_game.Player.Locomotion.Rigidbody.Position, halfWay), 0f, 0.25f);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(30)]
    public void A_cat_at_her_feet_wins_her_over_in_half_a_second_at_any_frame_rate(int frameRate)
    {
        _game.AwaitPhoneCall();
        (_game.Runtime.Time.TargetFrameRate, _game.Runtime.Time.MaximumDeltaTime) = (frameRate, 1f / frameRate);
        Assert.False(_game.Knows(PersonFacts.CatLooksSweet));

        _game.Player.Movement.Rigidbody.Position = _game.GrannyAt + new Vector3(1.1f, 0.01f, 0);

        Assert.InRange(_game.RunUntil(() => _game.Knows(PersonFacts.CatLooksSweet), withinSeconds: 2), 0.4f, 0.75f);
    }
}
