/*
 * Checks the mechanic's goals, senses and single actions one at a time, without his full daily
 * plan. Each test builds a PersonGame, adds through its callback only the sensors or modules it
 * needs, and drives the action itself. Timing is checked through the seconds that RunUntil and
 * Finish return. The general facts from PersonGame, such as Sensed and Doing, stand for whatever
 * state the part under test reports.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.CatWatching;
using Housecat.Game.Characters.Mechanic;
using Housecat.Game.Characters.Mechanic.Routines;
using Housecat.Game.Characters.Mechanic.Senses;
using Housecat.Game.Characters.People.Recoveries;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Dynamite;
using Housecat.Game.Tests.Characters.People;
using Housecat.Game.World.Presence;
using static Housecat.Game.Tests.Characters.People.PersonGame;

namespace Housecat.Game.Tests.Characters.Mechanic;

public sealed class MechanicActionTests
{
    [Fact]
    public void His_goals_follow_the_zone_he_is_in_unless_the_door_control_is_in_state_one()
    {
        // Each list holds different facts, so the goal that comes back tells which list was
        // chosen.
        var goals = new MechanicGoalBuilder
        {
            _workShopGoals = [Doing, !Doing],
            _garageGoals = [Done],
            _combinedGoals = [MaySleep],
        };
        var control = new Switch();
        using var game = new PersonGame(
            ActorPersonality.Mechanic,
            (mind, body) =>
            {
                new SceneObject("Control", mind.Root).Add(control).SceneObject.Add<TabletTag>();
                // The goal builder reads the same sensor objects that the mind runs, so they are
                // handed over as they are registered.
                goals._rollersSensor = mind.Sense(
                    new PhysicControllerStateSensor { _stateName = Sensed, _controllerTag = typeof(TabletTag) }
                );
                goals._inGarageSensor = mind.Sense(
                    new DistanceCheckSensor
                    {
                        _agent = body.Locator.actorDistanceCheckAgent,
                        _zoneTarget = AreaZoneType.Garage,
                    }
                );
                mind.Pursues("Day", goals);
            }
        );
        var agent = game.Person.Locator.actorDistanceCheckAgent;
        var (garage, attic) = (
            new DistanceCheckArea { AreaZoneType = AreaZoneType.Garage },
            new DistanceCheckArea { AreaZoneType = AreaZoneType.GarageAttic }
        );
        // The whole entry list is compared, so exactly one goal may come back. In the workshop
        // that must be Doing and not its opposite, which also stands in the list.
        void Expect(Fact goal) => Assert.Equal([goal], goals.GetNextGoals().Entries.ToArray());

        agent.Enter(attic);
        // The attic is not the garage, so he gets the workshop's goal. State 1 of the control then
        // wins over any zone, and state 2 hands the choice back to the zone.
        Expect(Doing);
        control.ChangeStateController(1);
        Expect(MaySleep);
        control.ChangeStateController(2);
        agent.Enter(garage);
        agent.Leave(attic);
        Expect(Done);
        // In no zone at all he again gets the workshop's goal, which is thus the fallback.
        agent.Leave(garage);
        Expect(Doing);

        game.RunFrames(2);
        // The sensor must report the control's number itself, 2 here, and not merely that it is
        // on.
        Assert.True(game.Knows(new ActorState(Sensed, 2)));
    }

    [Fact]
    public void He_senses_the_cat_within_his_distance()
    {
        using var game = new PersonGame(
            ActorPersonality.Mechanic,
            (mind, _) => mind.Sense(new CatNearbySensor { _catNearbyState = Sensed })
        );
        Assert.True(game.Knows(Sensed));

        // The sensor keeps its own default distance, as the test sets none; this spot must lie
        // outside it.
        game.Player.StandAt(Vector3.Back * 2.5f);
        Assert.False(game.Knows(Sensed));
    }

    [Fact]
    public void A_drink_shows_the_bottle_on_cue_and_quenches_his_thirst()
    {
        using var game = new PersonGame(
            ActorPersonality.Mechanic,
            (mind, _) => mind.Sense(new DrinkSensor { _readyToDrinkState = Sensed })
        );
        var bottle = game.Module<BottleWeapon>();
        // Thirst is forced first, since the test needs the fact to be true before it can see the
        // drink clear it.
        game.Module<DrinkSensor>().ForceDrink();

        var drink = game.Begin(new DrinkSideAction { _duration = 2 });
        // The three ranges follow one another: about 0.7 until the bottle appears, 1 while it
        // shows and 1.3 until the action ends. That is some 3 seconds in all, although the
        // duration is 2, and the thirst must last until the end.
        Assert.InRange(game.RunUntil(() => bottle.IsShowed, withinSeconds: 1), 0.6f, 0.8f);
        Assert.True(game.Knows(Sensed));
        Assert.False(game.Person.Mover.CanMove);
        Assert.InRange(game.RunUntil(() => !bottle.IsShowed, withinSeconds: 2), 0.9f, 1.1f);
        Assert.InRange(game.Finish(drink), 1.2f, 1.45f);

        game.RunFrames(2);
        Assert.False(game.Knows(Sensed));
        Assert.True(game.Person.Mover.CanMove);
    }

    [Theory]
    [InlineData(0f, 0)]
    [InlineData(1f, 1)]
    public void Hammering_he_holds_the_nail_and_hits_his_finger_at_most_once(float chance, int expectedMisses)
    {
        using var game = new PersonGame(ActorPersonality.Mechanic);
        var nail = Point(Home + new Vector3(0.15f, 1, -0.3f));
        var hand = game.Person.Ragdoll.Rig.HandLeft;
        var work = game.Begin(
            new Tweaking
            {
                point = Point(Vector3.Zero),
                _handGoal = nail,
                _duration = 4,
                _chanceToHitFinger = chance,
            }
        );
        // By now he must be at the nail with his left hand within 3 centimetres of it.
        game.RunSeconds(2.8f);
        Assert.InRange(Vector3.Distance(hand.Position, nail.Position), 0, 0.03f);

        var (misses, wasMissing) = (0, false);
        // The loop ends with the action, or as soon as there is one miss too many, so a failing
        // run stops early. With a chance of 1 a second miss would make 2 and fail.
        while (work.Status == ActionStatus.Running && misses <= expectedMisses)
        {
            game.RunFrames();
            // A miss lasts many frames but counts only on the frame where it begins: false, true,
            // true, false adds one. The tuple's right side is worked out first, so it still sees
            // the previous frame's value.
            var isMissing = game.Plays(MechanicAnimatons.BeatNailMiss);
            (misses, wasMissing) = (misses + (isMissing && !wasMissing ? 1 : 0), isMissing);
        }

        Assert.Equal(expectedMisses, misses);
        // The hand must be released from the nail once he is done, or it would stay pulled towards
        // it.
        Assert.Equal(0, game.Person.IK.IK!.LeftHand.PositionWeight);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Dynamite_throws_him_down_only_while_it_is_in_his_mouth(bool staysIn)
    {
        using var game = new PersonGame(
            ActorPersonality.Mechanic,
            (_, body) =>
                body.Modules.Add(
                    new ActorMouthDynamiteHandler
                    {
                        _eaterTrigger = body.Mouth._eaterTrigger,
                        _actorRagdoll = body.Ragdoll,
                    }
                )
        );
        var stick = Dynamite.Stick();
        game.Scene.Spawn(stick, new Vector3(0, 0.02f, 0.45f), Quaternion.Identity);
        game.Player.Wait(0.3f).Interact(stick.Marker).Drop();

        // Made kinematic, the stick stays where it is put and does not drop out of his mouth.
        stick.Rigidbody.IsKinematic = true;
        stick.Rigidbody.Position = game.Person.Mouth._eaterTrigger.Transform.Position + Vector3.Back * 0.08f;
        game.RunSeconds(0.3f);
        // The stick has already spent 0.3 seconds in his mouth, so this case shows that taking it
        // out in time cancels the effect.
        if (!staysIn)
            stick.Rigidbody.Position = Vector3.Right * 3;
        Assert.False(game.Person.Ragdoll.IsFallen);
        var head = game.Person.Head.Position;
        game.RunUntil(() => !stick.SceneObject.IsActiveSelf, withinSeconds: 3);
        game.RunSeconds(0.2f);

        Assert.Equal(staysIn, game.Person.Ragdoll.IsFallen);
        // The blast must also carry his head more than 0.4 along Z, which tells a real throw from
        // merely going limp.
        Assert.Equal(staysIn, game.Person.Head.Position.Z - head.Z > 0.4f);

        // Its next blast, back where it came from, is no concern of his.
        game.Person.Ragdoll.StandUp();
        stick.Rigidbody.Position = new Vector3(0, 0.02f, 0.45f);
        stick.SceneObject.Get<DynamiteLogic>()!.ResetDynamite();
        // The stick must be moved by physics again before the cat picks it up for the second
        // blast.
        stick.Rigidbody.IsKinematic = false;
        game.Player.Wait(0.6f).Interact(stick.Marker).Drop();
        game.RunUntil(() => !stick.SceneObject.IsActiveSelf, withinSeconds: 3);
        Assert.False(game.Person.Ragdoll.IsFallen);
    }

    /// <summary>
    /// Adds nothing to the controller; the test sets its state directly where a real prop would do
    /// so through physics.
    /// </summary>
    private sealed class Switch : PhysicController;
}
