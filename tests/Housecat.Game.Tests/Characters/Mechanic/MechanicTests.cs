/*
 * Plays the mechanic's whole day in his two rooms and checks the order in which his rows run when
 * something disturbs him. Tests build a MechanicGame, place the cat or a prop, set off an event
 * and then wait for named rows, animations or the cat's death within a time limit. Many first wait
 * until he is in a known state, because the event would otherwise meet him in the middle of
 * something else. SeatHim and BreakPlate prepare the situations that need several steps.
 */
using Housecat.Content.Characters.Mechanic;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Mechanic;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Cars.Screws;
using static Housecat.Content.Characters.Mechanic.MechanicFacts;
using static Housecat.Content.Characters.Minds.PersonFacts;

namespace Housecat.Game.Tests.Characters.Mechanic;

public sealed class MechanicTests
{
    /// <summary>
    /// Both lists are in alphabetical order, because the rows he runs are sorted before they are
    /// compared. Drink is in both, so the two rooms together give seven chores.
    /// </summary>
    private static readonly string[] GarageChores = ["Admire the posters", "Drink", "Read the manual"];
    private static readonly string[] WorkshopChores = ["Drink", "Get up", "Hammer", "Rummage", "Watch the tablet"];

    [Fact]
    public void He_keeps_to_the_room_he_is_shut_in_and_works_in_both_while_the_rollers_are_up()
    {
        using var game = new MechanicGame();
        Assert.Equal(GarageChores, Chores(game.Diary(40)));

        game.SetRollers(isUp: true);
        Assert.Equal(GarageChores.Union(WorkshopChores).Order(), Chores(game.Diary(150)));

        // Rummage is a workshop chore, so waiting for it makes sure he is on that side when the
        // rollers close. Otherwise he could be shut in the garage and the last check would fail.
        game.Await("Rummage", withinSeconds: 150);
        game.SetRollers(isUp: false);
        Assert.Equal(WorkshopChores, Chores(game.Diary(110)));

        static IEnumerable<string> Chores(List<string> rows) => rows.Distinct().Order();
    }

    [Theory]
    [InlineData(1.5f, false)]
    [InlineData(3.5f, false)]
    [InlineData(2.5f, true)]
    public void A_cat_seen_by_a_broken_plate_gets_the_wrench_unless_it_moves(float distance, bool dodges)
    {
        using var game = new MechanicGame();
        // He must have his breath back before the plate breaks, so that each case starts from the
        // same state.
        game.RunUntil(() => game.Knows(GotBreathBack), withinSeconds: 10);
        var spot = game.At + Vector3.Right * distance;
        game.Player.StandAt(spot);

        // The plate breaks on the cat's side but nearer to him, at 1.1, so that looking at it
        // brings the cat into view.
        BreakPlate(game, game.At + Vector3.Right * 1.1f);
        game.RunUntil(
            () => game.Mechanic.Animator.IsState(MechanicAnimatons.Throw, SharedAnimatorLayers.Base),
            withinSeconds: 10
        );
        if (!dodges)
        {
            game.RunUntil(() => game.IsCatDead, withinSeconds: 3);
            return;
        }

        // The cat moves only once the throw has begun, 1.2 to the side of the spot he aimed at. He
        // must then threaten it, return to a chore, and leave the wrench lying in the scene.
        game.Player.StandAt(spot + Vector3.Back * 1.2f);
        game.RunUntil(
            () => game.Mechanic.Animator.IsState(SharedAnimations.ThreatCat, SharedAnimatorLayers.UpperBody),
            withinSeconds: 4
        );
        game.RunUntil(() => game.Knows(Inspecting) || game.Knows(Admiring), withinSeconds: 15);
        Assert.True(game.Mechanic.ThrownWrench.SceneObject.IsActiveSelf);
        Assert.False(game.IsCatDead);
    }

    [Fact]
    public void Two_things_dropped_before_his_eyes_bring_him_to_the_cat_too()
    {
        using var game = new MechanicGame();
        game.RunSeconds(6);
        game.Player.StandAt(game.At + new Vector3(-2, 0, 0.5f));

        foreach (
            var (i, nut) in game.Scene.FindAll<Rigidbody>().Where(thing => thing.SceneObject.Name == "Nut").Index()
        )
        {
            // The nuts fall in a row before him, the first at X -0.8 and the next at -0.6. A fall
            // of 0.8 takes about 0.4 seconds under earth gravity, so each lands before the next is
            // dropped.
            nut.Position = game.At + new Vector3(i * 0.2f - 0.8f, 0.8f, 0.7f);
            // A sleeping body would hang where it was put, so it is woken to make it fall.
            nut.WakeUp();
            game.RunSeconds(0.7f);
        }

        game.Await("Go to the mess", withinSeconds: 2);
        game.RunUntil(() => game.IsCatDead, withinSeconds: 15);
    }

    [Fact]
    public void A_number_plate_fitted_by_the_cat_makes_him_put_the_manual_away_and_marvel()
    {
        using var game = new MechanicGame();
        var plate = game.Thing("Number plate");
        game.Player.StandAt(plate.Transform.Position.WithY(0) + Vector3.Back * 0.6f).Interact(plate.SceneObject);
        Assert.Same(plate.SceneObject, game.Held?.SceneObject);
        // The manual must be in his hands first, or its absence after the repair would prove
        // nothing.
        game.RunUntil(() => game.Module<BookWeapon>().IsShowed, withinSeconds: 5);

        game.Player.StandAt(TwoRooms.Bay + Vector3.Right * 2.15f).Interact(game.Scene.Require<LicensePlateTag>());

        game.Await("Marvel at a repair", withinSeconds: 2);
        Assert.False(game.Module<BookWeapon>().IsShowed);
        game.Await("Read the manual", withinSeconds: 10);
    }

    [Fact]
    public void He_curses_while_the_cat_saws_his_car_and_then_reads_on()
    {
        using var game = new MechanicGame();
        var spoiler = game.Scene.Require<SpoilerLogic>();
        var saw = game.Thing("Hand saw");
        game.Player.StandAt(saw.Transform.Position.WithY(0) + Vector3.Left * 0.6f).Interact(saw.SceneObject);
        game.Player.StandAt(TwoRooms.Bay + new Vector3(-0.8f, 0.8f, -0.1f)).Land();
        game.Player.Interact(spoiler._sawAttacher).Wait(0.6f);
        game.Await("Read the manual", withinSeconds: 20);
        // Fixing the saw to the car may already have drawn a glance. Waiting until it is over
        // makes sure that the curse below answers the sawing.
        game.RunUntil(() => game.Glancing is null, withinSeconds: 4);

        game.Player.Interact(spoiler._sawSocketBody.Transform.Position).Wait(0.5f);

        // The curse runs as a glance beside the day's row, so he goes on reading while he swears.
        Assert.Equal(("Curse the saw", "Read the manual"), (game.Glancing, game.Doing));
        game.RunUntil(() => game.Glancing is null, withinSeconds: 4);
    }

    [Fact]
    public void A_repair_gets_him_off_his_stool()
    {
        using var game = new MechanicGame();
        var stool = TwoRooms.Round.Stool;
        SeatHim(game);
        // Seated, his root lies SeatDistance from the stool, against its facing. Once he is up to
        // marvel it must be back close to the stool's own position.
        Assert.InRange(Vector3.Distance(game.At, stool.At - stool.Facing * MechanicClips.SeatDistance), 0, 0.08f);

        game.Scene.Require<GloveBoxLogic>().FixGloveBox();

        game.Await("Marvel at a repair", withinSeconds: 4);
        Assert.InRange(Vector3.Distance(game.At, stool.At), 0, 0.15f);
    }

    [Fact]
    public void He_runs_to_the_wreck_and_mourns_it_ever_after()
    {
        using var game = new MechanicGame();

        game.Scene.Require<CarLogic>().StartCar();

        game.Await("Run to the wreck", withinSeconds: 6);
        // In the garage 40 seconds are enough for all his chores, so 50 without the manual show
        // that mourning has replaced it.
        var day = game.Diary(50);
        Assert.Contains("Mourn", day);
        Assert.DoesNotContain("Read the manual", day);
    }

    [Fact]
    public void Run_over_he_gets_up_and_goes_back_to_his_day()
    {
        using var game = new MechanicGame();
        game.Mechanic.Mover.PlaceAt(TwoRooms.Bay + Vector3.Right * 2.2f);
        // His mind is switched off so that he stays in the car's path, and on again only once he
        // has fallen, so that he can react.
        game.Module<ActorAI>().IsActive = false;
        game.Scene.Require<CarLogic>().StartCar();
        game.RunUntil(() => game.Mechanic.Ragdoll.IsFallen, withinSeconds: 4);
        game.Module<ActorAI>().IsActive = true;
        // Out of his sight, or he would blame the cat first. He gets up only once it looks away.
        game.Player.StandAt(new Vector3(8, 0, -3)).LookAt(new Vector3(8, 0.3f, -4));

        game.Await("Be run over", withinSeconds: 4);
        game.Await("Mourn", withinSeconds: 50);
    }

    [Fact]
    public void Knocked_off_his_stool_he_gets_up_and_walks_on()
    {
        using var game = new MechanicGame();
        SeatHim(game);

        game.Mechanic.Ragdoll.ForceFall(game.Mechanic.Head.Position, Vector3.Up);

        // The rows must come in this order: lying, looking for the culprit, then his ordinary
        // reading.
        game.Await("Lie there", withinSeconds: 1);
        game.Await("Look for who did it", withinSeconds: 20);
        game.Await("Read the manual", withinSeconds: 70);
    }

    [Fact]
    public void A_dropping_on_his_cap_is_blamed_on_the_cat_beside_him()
    {
        using var game = new MechanicGame();
        // The cat stands beside him before the dropping lands, so he has somebody to blame as soon
        // as he has cursed the pigeon.
        game.Player.StandAt(game.At + Vector3.Right * 1.2f);

        WrenchTests.DropOn(game.Scene, game.Mechanic);

        game.Await("Curse the pigeon", withinSeconds: 2);
        game.RunUntil(() => game.IsCatDead, withinSeconds: 10);
    }

    private static void SeatHim(MechanicGame game)
    {
        game.SetRollers(isUp: true);
        // With these chores marked as done and the way to the workshop open, what remains leads
        // him to the stool. The rollers must go up first, because he starts in the garage.
        game.Finish(Inspected, Admired, Rummaged, Hammered);
        game.RunUntil(
            () => game.Mechanic.Animator.IsState(MechanicAnimatons.Sit, SharedAnimatorLayers.Base),
            withinSeconds: 30
        );
    }

    private static void BreakPlate(MechanicGame game, Vector3 at)
    {
        var plate = game.Scene.FindAll<Breakable>().First(thing => thing.SceneObject.Name == "Plate");
        // The plate is moved to just above the floor and broken at once, so the noise and the
        // pieces come from the chosen place.
        plate.Transform.Position = at + Vector3.Up * 0.05f;
        plate.Break();
    }
}
