/*
 * Checks that props from the catalogue behave as physical things: they can be reached, broken,
 * picked up, eaten by contact or left standing, and their pieces keep their volume. Scenes are
 * furnished through RoomGame, whose callback runs before the house is spawned, so start positions
 * are read before physics can move anything. At and HeightOf convert between the room's own
 * coordinates and the world. Two tests collect props with their starts and hand them to
 * AssertAllRest, while the test of pieces compares mesh volumes through Volume.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Surfaces;
using Housecat.Testing;
using static Housecat.Game.Tests.Kit.RoomGame;

namespace Housecat.Game.Tests.Kit;

public sealed class PropTests
{
    [Fact]
    public void The_cat_gets_onto_a_table_by_a_chair_and_knocks_a_vase_off_it()
    {
        using var game = new RoomGame(room =>
        {
            room.Place(Seats.Chair(), (3, 4.05f), turn: 90);
            room.Place(Tables.Dining(), (3, 4.8f)).Top.Put(Crockery.Vase(), z: 0.33f);
        });
        var vase = game.Scene.Require<Breakable>();

        // The chair is a step between floor and table: the cat goes from z 3.5 to the seat at 4.05
        // and on to the table at 4.65, short of the vase at 4.8 + 0.33 = 5.13.
        game.Player.Wait(3).WalkTo(At(3, 0, 3.5f)).JumpTo(At(3, 0, 4.05f)).Land().JumpTo(At(3, 0, 4.65f)).Land();
        Assert.Equal(Tables.Height, HeightOf(game.Player.Position), tolerance: 0.02f);
        // Rules out that the climb itself broke the vase, so the break below comes from the hit or
        // the fall.
        Assert.False(vase.IsBreaked);

        game.Player.LookAt(vase).Hit().Wait(4);
        Assert.True(vase.IsBreaked);
        Assert.All(vase._partsOfBreakable, piece => Assert.InRange(HeightOf(piece.Position), 0, 0.9f));
    }

    [Fact]
    public void A_prop_can_be_picked_up_and_tells_when_it_lands_on_the_floor()
    {
        using var game = new RoomGame(room => room.Floor.Put(CatThings.Yarn(), 3, 4));
        var yarn = game.Named("Ball of yarn").Get<SurfaceMarker>()!;

        game.Player.StandBy(yarn).Interact().Wait(1);
        Assert.True(yarn.IsGrabbed);

        var landings = 0;
        // Subscribed after the grab, so contacts from when the yarn first settled on the floor are
        // not counted.
        yarn.OnFloorCollisionEnter += _ => landings++;
        game.Player.LookAt(At(3, 0.4f, 0)).Drop().Wait(1);
        Assert.True(landings > 0);
    }

    [Fact]
    public void Steps_that_need_a_body_or_come_too_late_for_it_say_so()
    {
        Prop Egg() => Prop.Named("Egg").Looks(Shapes.Sphere(0.03f), Palette.China);

        // Both chains have their steps in the wrong order: Edible comes before there is a body,
        // and Ball after the body is made. Egg builds a new prop for each, so the first failure
        // cannot affect the second.
        Assert.Throws<InvalidOperationException>(() => Egg().Edible(Palette.Butter).Body(0.5f));
        Assert.Throws<InvalidOperationException>(() => Egg().Body(0.5f).Ball());
    }

    [Fact]
    public void A_mouthful_is_taken_by_the_mouth()
    {
        using var game = new RoomGame(room =>
            room.Place(Tables.Plain(0.5f, 0.5f, height: 0.25f), (3, 4)).Top.Put(CatThings.ToyMouse(), z: -0.19f)
        );

        // No Interact is called: walking against the low table has to be enough. The mouse lies at
        // z -0.19 on a top that reaches to -0.25, so it is 6 cm from the edge the cat meets.
        game.Player.Face(At(3, 0, 4)).Hold(Engine.Input.Key.W, 1).Wait(0.5f);

        Assert.True(game.Named("Toy mouse").Get<SurfaceMarker>()!.IsMouthGrabbed);
    }

    [Fact]
    public void Things_stay_where_they_are_put_on_turned_furniture()
    {
        List<(Prop Prop, Vector3 Start)> placed = [];
        using var game = new RoomGame(room =>
        {
            var table = room.Place(Tables.Dining(), (4, 3), turn: 60);
            var bookcase = room.West.Place(Storage.Bookcase(), at: 3);
            Prop[] props =
            [
                .. table.Top.Stack(6, _ => Crockery.Plate(), x: 0.55f, z: 0.3f),
                .. table.Top.Stack(4, Books.Lying, x: -0.55f, z: -0.3f),
                .. bookcase.Shelf(2).Row(10, Books.Standing, gap: 0.004f),
                room.North.Window(at: 3).Put(Plants.Geranium(), x: 0.4f),
            ];
            placed.AddRange(props.Select(prop => (prop, prop.Transform.Position)));
        });

        AssertAllRest(game, placed);
    }

    [Fact]
    public void Everything_that_is_made_to_be_knocked_over_stands_until_it_is()
    {
        List<(Prop Prop, Vector3 Start)> placed = [];
        using var game = new RoomGame(room =>
        {
            Type[] families =
            [
                typeof(Crockery),
                typeof(Ornaments),
                typeof(Plants),
                typeof(Lamps),
                typeof(Boxes),
                typeof(CatThings),
            ];
            // Keys start with the family's name and a dot, and the dot stops a longer name with
            // the same beginning from matching. The query is lazy and builds new props whenever it
            // is enumerated, so it must be walked just once.
            var loose = PropCatalogue
                .Templates.Where(template => families.Any(family => template.Key.StartsWith($"{family.Name}.")))
                .Select(template => template.Value())
                .Where(prop => prop.SceneObject.Get<Rigidbody>() is not null);
            foreach (var (i, prop) in loose.Index())
                placed.Add((room.Floor.Put(prop, 0.5f + i % 11 * 0.5f, 3.6f + i / 11 * 0.5f), prop.Transform.Position));
        });

        AssertAllRest(game, placed);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_pieces_of_a_prop_add_up_to_it(bool isSliced)
    {
        using var test = new TestRuntime();
        var shape = isSliced
            ? Shapes.Blob(0.3f, 0.1f, 0.1f)
            : Shapes.Vessel([(0.05f, 0), (0.1f, 0.1f), (0.06f, 0.3f)], 0.01f);
        var whole = Prop.Named("Thing").Looks(shape, Palette.Teal).Body(mass: 1);

        var pieces = (isSliced ? whole.Slices(into: 5, Palette.Cream) : whole.Breaks(into: 5)).Pieces;

        Assert.Equal(5, pieces.Length);
        // The sum may be off by 2 percent. The next check stops one piece from taking nearly
        // everything: an even share would be 0.2, and 0.04 to 0.45 is accepted.
        Assert.Equal(1, pieces.Sum(piece => Volume(piece.Renderer)) / Volume(whole.Renderer), tolerance: 0.02f);
        Assert.All(pieces, piece => Assert.InRange(Volume(piece.Renderer) / Volume(whole.Renderer), 0.04f, 0.45f));
    }

    private static void AssertAllRest(RoomGame game, List<(Prop Prop, Vector3 Start)> placed)
    {
        // Props that doze off would stand still however badly they were placed.
        foreach (var (prop, _) in placed)
        {
            var activity = prop.Get<Game.World.Activity.ObjectActivityController>();
            activity.IsCatPresensDependent = false;
            activity.ActivateObject();
        }
        game.RunSeconds(5);

        // Assert.All passes on an empty list, so without this line a filter that matches nothing
        // would go unnoticed.
        Assert.NotEmpty(placed);
        Assert.All(
            placed,
            thing =>
            {
                var moved = Vector3.Distance(thing.Prop.Transform.Position, thing.Start);
                Assert.True(moved < 0.02f, $"{thing.Prop.SceneObject} moved {moved} m");
                // A kinematic body would stand still without any support, so the prop must be
                // asleep and still under physics to count as resting.
                Assert.True(
                    thing.Prop.Rigidbody is { IsSleeping: true, IsKinematic: false },
                    $"{thing.Prop.SceneObject} is restless"
                );
            }
        );
    }

    /// <summary>
    /// Adds the signed volumes of the tetrahedra between the origin and each triangle, a · (b × c)
    /// / 6. For corners (1,0,0), (0,1,0) and (0,0,1) that is 1/6. Parts outside the body cancel out
    /// only if the mesh is closed and wound one way. Points are taken to world space first, so the
    /// scale counts.
    /// </summary>
    private static float Volume(MeshRenderer renderer)
    {
        var points = Array.ConvertAll(renderer.Mesh!.GetPositions(), renderer.Transform.TransformPoint);
        return renderer
                .Mesh.GetIndices()
                .Chunk(3)
                .Sum(t => Vector3.Dot(points[t[0]], Vector3.Cross(points[t[1]], points[t[2]]))) / 6;
    }
}
