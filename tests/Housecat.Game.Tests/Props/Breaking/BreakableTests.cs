/*
 * Covers what breaks a thing, what a break reports and what becomes of the fragments. Most scenes
 * use the small vase built by Vase, which parts into four at a speed of 3. Breaks come from falls,
 * throws and swipes where the cause is being tested, and from calling Break directly where only
 * the aftermath matters. Fragments retired by BreakPartCollector are known by being kinematic, and
 * the last test checks that a fallen prop is brought back.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Slingshots;
using Housecat.Game.World.Catchers;
using Housecat.Game.World.Surfaces;
using Housecat.Testing;

namespace Housecat.Game.Tests.Props;

public class BreakableTests
{
    /// <summary>
    /// The first row is the one that breaks, and each other row changes one thing in it. A fall of
    /// 1 m ends at about 4.4 m/s, above the vase's limit of 3; a fall of 0.1 m ends at about 1.4
    /// and does no harm.
    /// </summary>
    [Theory]
    [InlineData(PartingType.Break, 1f, true, true)]
    [InlineData(PartingType.Break, 1f, false, false)]
    [InlineData(PartingType.Break, 0.1f, true, false)]
    [InlineData(PartingType.Cut, 1f, true, false)]
    [InlineData(PartingType.BreakFromAnySurface, 1f, true, false)]
    public void A_fall_breaks_only_a_brittle_thing_that_falls_far_in_a_settled_scene(
        PartingType kind,
        float height,
        bool isSettled,
        bool breaks
    )
    {
        using var game = new Bench(() => Vase(kind));
        if (isSettled)
            game.Settled();
        var vase = game.Find<Breakable>();

        vase._rigidbody!.Position += Vector3.Up * height;
        game.RunSeconds(1);

        Assert.Equal(breaks, vase.IsBreaked);
    }

    [Fact]
    public void The_sides_of_a_box_of_card_fall_flat()
    {
        using var game = new CatGame(scene => scene.Put(Boxes.Present(), 0, 0, 1));
        var box = game.Scene.Require<Breakable>();
        // Only the parts named as pieces are sides. One that lies flat is at most 0.06 high, so
        // the heights of their bounds tell how many still stand.
        MeshRenderer[] sides =
        [
            .. box
                ._partsOfBreakable.Where(part => part.SceneObject.Name.EndsWith("piece", StringComparison.Ordinal))
                .Select(part => part.Get<MeshRenderer>()!),
        ];

        box.Break();
        game.RunSeconds(2);

        // But for the lid, which has a bow on it.
        Assert.InRange(sides.Count(side => side.Bounds.Size.Y > 0.06f), 0, 1);
    }

    [Fact]
    public void A_break_is_reported_once_even_if_a_listener_breaks_it_again()
    {
        using var game = new Bench(() => Vase());
        var (vase, reports) = (game.Scene.Require<Breakable>(), 0);
        // The count goes up before the nested Break, so a repeated report would end as a count of
        // 2 and not as endless recursion.
        vase.OnBreak += (_, _) =>
        {
            if (++reports == 1)
                vase.Break();
        };

        vase.Break();
        vase.Break();

        // No time is run after the breaks, so the speeds checked next are just as Break set them;
        // a second push would show as a speed other than the explosion force.
        Assert.Equal(1, reports);
        Assert.All(
            vase._partsOfBreakable,
            part => Assert.Equal(vase._explosionForce, part.Velocity.Length(), tolerance: 0.01f)
        );
    }

    [Fact]
    public void A_thing_switched_off_while_unbreakable_does_not_stay_so()
    {
        using var game = new Bench(() => Vase());
        var vase = game.Find<Breakable>();

        // The vase is off for the whole settling time, so nothing on it can end its unbreakable
        // state meanwhile. It must be breakable as soon as it is switched on, before another frame
        // is run.
        vase.SceneObject.SetActive(false);
        game.Settled();
        vase.SceneObject.SetActive(true);

        Assert.True(vase.IsCanBreak);
    }

    [Fact]
    public void A_present_bears_a_cat_that_runs_it_against_a_wall_but_no_throw()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Boxes.Present(), 0, 0, 1);
            scene.Put(Boxes.Crate(), 0, 0, 1.6f);
        });
        var present = game.Scene.Require<Breakable>();

        // The wait outlasts the first seconds in which collisions break nothing; without it the
        // present would survive for the wrong reason. The crate behind it is the wall it is pushed
        // against.
        game.Player.Wait(3.5f).Face(present).Hold(Key.W, 2);
        Assert.False(present.IsBreaked);

        game.Player.Interact(present).StandAt(default).LookAt(new Vector3(0, 0.4f, 1.4f)).Wait(0.5f).Throw().Wait(1);
        Assert.True(present.IsBreaked);
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.8f)]
    public void A_swipe_bursts_a_present_on_what_is_near(float room)
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Boxes.Present(), 0, 0, 1);
            // The block is 0.2 deep, so its near face is at 1.1 + room: 1.4 or 1.9, that is 0.4 or
            // 0.9 beyond the present's centre.
            CatGame.Block(scene, new(0, 0, 1.2f + room), new(2, 1, 0.2f));
        });
        var present = game.Scene.Require<Breakable>();

        game.Player.Wait(3.5f).StandAt(new(0, 0, 0.6f)).LookAt(present).Hit().Wait(0.5f);

        Assert.True(present.IsBreaked);
    }

    /// <summary>
    /// Two vases make eight fragments. A cap of 6 retires two of the first vase's; a cap of 3
    /// retires all four of them but spares the newest four, so 4 stay although that is over the
    /// cap.
    /// </summary>
    [Theory]
    [InlineData(6, 6)]
    [InlineData(3, 4)]
    public void Old_fragments_make_room_for_new_ones(int cap, int left)
    {
        using var game = new Bench(() =>
            Prop.Named("Shelf")
                .With(new BreakPartCollector { _maxCountOfParts = cap })
                .With(shelf =>
                {
                    Vase().Under(shelf);
                    Vase().Under(shelf, Vector3.Right);
                })
        );
        var vases = game.Scene.FindAll<Breakable>();

        foreach (var vase in vases)
            vase.Break();

        Assert.Equal(left, vases.SelectMany(vase => vase._partsOfBreakable).Count(part => !part.IsKinematic));
        // The second vase was broken last, and its own pieces must not be the ones that make room.
        Assert.DoesNotContain(vases[1]._partsOfBreakable, part => part.IsKinematic);
    }

    [Fact]
    public void A_mended_thing_breaks_with_all_its_pieces_though_they_had_made_room()
    {
        // With a cap of 0, breaking the second vase retires every piece of the first, which is the
        // state that Mend has to undo.
        using var game = new Bench(() =>
            Prop.Named("Shelf")
                .With(new BreakPartCollector { _maxCountOfParts = 0 })
                .With(shelf =>
                {
                    Vase().Under(shelf);
                    Vase().Under(shelf, Vector3.Right);
                })
        );
        var vases = game.Scene.FindAll<Breakable>();
        vases[0].Break();
        vases[1].Break();
        game.RunSeconds(2);

        vases[0].Mend();
        vases[0].Break();
        // Long enough for any retirement left over from before the mend to run its course and show
        // as a hidden or shrunken piece.
        game.RunSeconds(100);

        Assert.All(
            vases[0]._partsOfBreakable,
            part =>
            {
                Assert.True(part.SceneObject.IsActiveInHierarchy && part.GetInChildren<Renderer>()!.Enabled);
                Assert.Equal(Vector3.One, part.Transform.LocalScale);
            }
        );
    }

    [Fact]
    public void A_fragment_in_the_mouth_stays_there_when_others_make_room()
    {
        using var game = new Bench(() =>
            Prop.Named("Shelf")
                .With(new BreakPartCollector { _maxCountOfParts = 0 })
                .With(shelf =>
                {
                    Vase().Under(shelf);
                    Vase().Under(shelf, Vector3.Right);
                })
        );
        var vases = game.Scene.FindAll<Breakable>();
        vases[0].Break();
        var held = vases[0]._partsOfBreakable[0];
        // Raises the mouth's grab on the fragment's marker directly, with no cat involved; it must
        // come before the second break, which is when room is made.
        held.Require<SurfaceMarker>().RaiseMouthGrab(new MouthAttach());

        vases[1].Break();
        // The other three pieces of the first vase have been retired, so only the held one is
        // still free to move.
        Assert.Equal([held], vases[0]._partsOfBreakable.Where(part => !part.IsKinematic));
    }

    [Fact]
    public void A_target_part_that_was_built_hidden_shrinks_away_after_the_break()
    {
        // Tags only the first piece, which is why only the first of the four flags below is false.
        using var game = new Bench(() => Vase().With(vase => vase.Pieces[0].Tagged<SlingshotTargetAimPart>()));
        var vase = game.Find<Breakable>();

        vase.Break();
        game.RunSeconds(1);

        Assert.Equal([false, true, true, true], vase._partsOfBreakable.Select(part => part.SceneObject.IsActiveSelf));
    }

    /// <summary>
    /// At x = 1 there is floor above the fallen vase, so it returns to its own x. At x = 60 there
    /// is none, so it goes to the catcher's landing point, at x = 2.
    /// </summary>
    [Theory]
    [InlineData(1f, 1f)]
    [InlineData(60f, 2f)]
    public void The_catcher_puts_a_fallen_prop_back_on_the_floor_or_where_there_is_one(float x, float backAt)
    {
        // The trigger's top is 4 below the catcher and the vase starts 2 below it, so it falls 2
        // m, in about 0.64 s. The vase is of the Cut kind, which a fall does not break.
        using var game = new Bench(() =>
            Prop.Named("Catcher")
                .With(
                    new BoxCollider
                    {
                        IsTrigger = true,
                        Centre = Vector3.Down * 5,
                        Size = new(200, 2, 20),
                    }
                )
                .With(new ObjectCatcher { _landing = new(2, 0, 0.7f) })
                .With(catcher => Vase(PartingType.Cut).Under(catcher, new(x, -2, 0)))
        );

        game.RunSeconds(2);

        Near.Equal(new(backAt, 0, 0.7f), game.Find<Breakable>().Transform.Position, metres: 0.02f);
    }

    /// <summary>
    /// The tests above rest on these numbers: four pieces decide the fragment counts, and the
    /// breaking speed of 3 decides which falls do harm.
    /// </summary>
    private static Prop Vase(PartingType kind = PartingType.Break) =>
        Prop.Named("Vase")
            .Looks(Shapes.Cylinder(0.06f, 0.12f), Palette.Cobalt)
            .Body(mass: 1)
            .Breaks(into: 4, atSpeed: 3, by: kind);
}
