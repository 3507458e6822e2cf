using Housecat.Content.Locations.Garage;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.NailGuns;
using Housecat.Game.Props.Sponges;
using Housecat.Testing.Game;
using Housecat.Toolkit.Painting;
using Housecat.Walkthroughs;
using Housecat.Walkthroughs.Garage;

namespace Housecat.Play.Tests.Garage;

/// <summary>A player who stands in the wrong place, or does things before they are asked for.</summary>
public sealed class ClumsyPlayerTests : IDisposable
{
    private readonly TestGame _game = TestGame.In(SceneType.GrannyGarageScene);
    private readonly GarageWalkthrough _walkthrough;

    public ClumsyPlayerTests() => _walkthrough = new(_game);

    private TestPlayer Player => _game.Player;

    private Vector3 Loft => Thing("Workshop attic").Transform.Position;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_nail_gun_hits_what_the_cat_looks_at_from_point_blank_and_from_across_the_room()
    {
        var hits = 0;
        _game.Scene.Require<NailArea>().NailGotInTarget += () => hits++;
        var target = Thing("Dartboard");
        Player.StandBy(Thing("Nail gun")).Interact();

        foreach (var (shots, metres) in new[] { 0.25f, 1.2f, 2.6f }.Index())
        {
            Player.StandAt(target.Transform.Position.WithY(Loft.Y) + Vector3.Left * metres);
            Player.LookAt(target).Wait(0.3f).Squeeze(0.2f).Wait(0.6f);
            Assert.Equal(shots + 1, hits);
        }
    }

    [Theory]
    [InlineData(-2.2f, 0)]
    [InlineData(0, -1.3f)]
    [InlineData(0, 1.3f)]
    public void Nothing_slides_out_of_reach_under_the_car(float x, float z)
    {
        var spanner = _game.Find<Rigidbody>("Spanner");
        Player.StandBy(spanner).Interact().Drop();
        var from = new Vector3(x, 0.03f, z);

        (spanner.Position, spanner.Velocity) = (Bay.CarPlace + from, -from.WithY(0).Normalized * 4.5f);
        Player.Wait(1.5f);

        var rest = Vector3.Abs(spanner.Position - Bay.CarPlace);
        Assert.True(rest.X > 1.3f || rest.Z > 0.65f, $"{rest}");
    }

    [Theory]
    [InlineData(-0.3f, -1)]
    [InlineData(0.2f, -1)]
    [InlineData(0, 1)]
    public void A_cat_that_pushes_and_jumps_against_a_car_door_gets_in(float x, int side)
    {
        Player.StandAt(Bay.CarPlace + new Vector3(x, 0, side * 1.2f)).Face(Bay.CarPlace + new Vector3(x, 0, 0));

        Player.Holding(Key.W, () => Player.Wait(0.3f).Press(Key.Space).Wait(0.8f).Press(Key.Space).Wait(0.6f)).Land();

        var seat = Player.Wait(0.5f).Position - Bay.CarPlace;
        Assert.True(seat.Y > 0.25f && MathF.Abs(seat.Z) < 0.6f, $"{seat}");
    }

    [Fact]
    public void The_cat_gets_onto_the_boot_from_behind_by_way_of_the_bumper()
    {
        Player.StandAt(Bay.CarPlace + new Vector3(-2.1f, 0, 0.2f)).Face(Bay.CarPlace + new Vector3(0, 0, 0.2f));

        foreach (var height in new[] { 0.34f, 0.76f })
        {
            Player.Press(Key.Space).Hold(Key.W, 0.4f).Land();
            Assert.Equal(height, Player.Position.Y - Bay.CarPlace.Y, 0.05f);
        }
    }

    [Theory]
    [InlineData(-0.74f)]
    [InlineData(0.74f)]
    public void The_cat_can_rest_on_the_side_of_the_boot(float side)
    {
        Player.StandAt(Bay.CarPlace + new Vector3(-1, 0.8f, side)).Wait(2);

        Assert.InRange(Player.Position.Y - Bay.CarPlace.Y, 0.7f, 0.85f);
    }

    [Fact]
    public void The_cat_walks_along_every_shelf_from_one_rack_to_the_next()
    {
        foreach (var height in new[] { 0.15f, 0.67f, 1.19f })
        {
            var start = new Vector3(5.9f, height, 7.24f);
            Player.StandAt(start).Wait(0.4f).Face(start + Vector3.Right).Hold(Key.W, 1);
            Assert.True(Player.Position.X - start.X > 0.75f, $"{Player.Position - start}");
        }
    }

    [Fact]
    public void Jam_that_was_overcooked_early_still_has_a_hint_and_can_be_cooked_again()
    {
        var valve = Thing("Gas valve");
        Player.Wait(3).StandAt(Loft + new Vector3(3.55f, 0, 4.3f)).Interact(valve).Wait(0.5f);
        Assert.Empty(_game.Scene.FindAll<CampJamTag>());

        var task = _walkthrough.NextTask();
        for (; task.TaskName != "Overcook the jam"; task = _walkthrough.NextTask())
            task.ActionTaskEnd();
        task.ActivateHint();
        Assert.Contains(valve, task.HintObjects);

        Player.LookAt(valve).Hold(Key.E, 1.5f).Wait(0.5f).Hold(Key.E, 3).Wait(0.5f).Interact(valve).Wait(1);
        Assert.True(task.IsCompleted);
    }

    [Fact]
    public void The_brush_paints_a_car_door_and_the_sponge_wipes_it_off()
    {
        Player.Wait(1);
        for (var task = _walkthrough.NextTask(); task.TaskName != "Paint the doors"; task = _walkthrough.NextTask())
            task.ActionTaskEnd();
        var doors = _game.Scene.FindAll<CarDoorTag>().Select(door => door.Require<SimpleWorldspacePaintable>());
        var door = doors.MinBy(each => each.Transform.Position.Z)!;

        Rub(_game.Scene.Require<CarBrushLogic>().SceneObject);
        var painted = door.Progress;
        Rub(_game.Scene.Require<SpongeLogic>().SceneObject);

        Assert.InRange(painted, 0.05f, 0.4f);
        Assert.InRange(door.Progress, 0, painted / 2);

        void Rub(SceneObject tool)
        {
            Player.StandBy(tool).Interact().Wait(0.5f).StandAt(Bay.CarPlace + new Vector3(-0.15f, 0, -1.05f));
            for (var y = 0.4f; y < 0.6f; y += 0.04f)
            for (var x = -0.4f; x < 0.1f; x += 0.04f)
                Player.LookAt(Bay.CarPlace + new Vector3(x, y, -0.7f)).Wait(0.05f);
            Player.StandAt(Bay.CarPlace + new Vector3(0, 0, -1.8f)).Wait(0.3f).Drop().Wait(0.5f);
        }
    }

    private SceneObject Thing(string name) => _game.Scene.FindNamed(name)!;
}
