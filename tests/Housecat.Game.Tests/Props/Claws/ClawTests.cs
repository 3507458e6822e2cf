using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Injection;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Events;
using Housecat.Game.Props.Claws;
using Housecat.Game.Props.Paints;
using Housecat.Game.Quests.Tasks.Painting;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Tests.Props;

public sealed class ClawTests
{
    [Fact]
    public void Claws_dragged_over_a_sofa_leave_lines_and_end_the_task_but_a_chair_takes_none()
    {
        var task = new TaskScratchByTag { _scratchedObjectTags = [typeof(DirtTag)], SubTaskCount = 1 };
        using var game = PaintGames.With(
            task,
            scene =>
            {
                scene.Put(Seats.Sofa().Tagged<DirtTag>(), 0, 0, 1.41f);
                CatGame.Block(scene, new(3, 0, 1.5f), Vector3.One);
            }
        );
        var metres = 0f;
        // Adds up the length reported with each drawing step, for the range check at the end.
        game.Service<EnvironmentEventCollector>().OnClawDrawing += (_, step) => metres += step;

        // Two tries that must leave nothing: claws out on a plain block, then sweeps across the
        // sofa with no button held.
        game.Player.Before(new(3, 0.3f, 1), 0.35f).Holding(MouseButton.Right, () => game.Player.Wait(0.5f).Sweep(20));
        game.Player.Before(new(0, 0.3f, 1), 0.3f).Sweep(20).Sweep(-20);
        Assert.Empty(Scratches(game));

        game.Player.Holding(MouseButton.Right, () => game.Player.Wait(0.5f).Sweep(20).Wait(0.2f));

        Assert.True(task.IsCompleted);
        // Each claw draws down by itself, and then aside.
        Assert.Equal(6, Scratches(game).Count(line => line.Points.Count > 8));
        // All points must lie within a band of 6 centimetres at the sofa's front, so none may sink
        // in or hang before it.
        Assert.All(Scratches(game).SelectMany(line => line.Points), point => Assert.InRange(point.Z, 0.98f, 1.04f));
        Assert.InRange(metres, 0.2f, 1);
    }

    [Fact]
    public void A_click_scratches_furniture_once_and_a_held_button_again_and_again_but_what_can_move_takes_no_marks()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Seats.Pouffe(width: 1.2f), 0, 0, 1.6f);
            scene.Put(Seats.Pouffe(width: 1.2f).Unmerged(), 3, 0, 1.6f);
        });

        // One stroke leaves three lines, one for each claw. A press of 0.15 seconds and one of 0.8
        // both give a single stroke, and 2.2 seconds give three, hence 9 lines.
        Assert.Equal([3, 3, 9], new[] { 0.15f, 0.8f, 2.2f }.Select(seconds => LinesAfter(0, seconds)));
        Assert.Equal(0, LinesAfter(3, 0.8f));

        int LinesAfter(float x, float seconds)
        {
            // Old points are cleared first, so that each count holds only the lines of its own
            // press.
            foreach (var line in Scratches(game))
                line.Points.Clear();
            // The wait after the release lets a stroke finish that a short press has only begun.
            game.Player.Before(new(x, 0.25f, 1.15f), 0.3f)
                .Holding(MouseButton.Right, () => game.Player.Wait(seconds))
                .Wait(0.8f);
            return Scratches(game).Count(line => line.Points.Count > 8);
        }
    }

    [Fact]
    public void A_round_thing_is_scratched_where_it_is_seen_and_not_in_the_air_beside_it()
    {
        // The axis of the stack seen from above, as X and Z.
        var middle = new Vector2(0, 1.4f);
        using var game = new CatGame(scene => scene.Put(Tyres.Stack(), middle.X, 0, middle.Y));

        foreach (var x in new[] { 0, 0.2f, 0.25f })
            game.Player.Before(new(x, 0.25f, 1.1f), 0.3f).Holding(MouseButton.Right, () => game.Player.Wait(0.8f));

        var points = Scratches(game).SelectMany(line => line.Points).ToArray();
        // Needed because Assert.All passes on an empty list, so a cat that scratched nothing would
        // go unnoticed.
        Assert.NotEmpty(points);
        // Measured from the axis, each point must lie 0.24 to 0.32 out, which is on the round
        // side. A point drawn straight on past the edge would be further away.
        Assert.All(points, point => Assert.InRange(Vector2.Distance(point.XZ, middle), 0.24f, 0.32f));
    }

    [Fact]
    public void A_cat_tree_and_a_pillow_on_a_bed_take_marks()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(CatThings.Tree(), 0, 0, 1);
            scene.Put(Beds.Quilted(), 3, 0, 1);
        });

        AssertScratched(new(0.36f, 0, 0.25f), new(0.36f, 0.35f, 0.86f));
        AssertScratched(new(2.7f, 0.55f, 1.2f), new(2.7f, 0.65f, 1.7f));

        void AssertScratched(Vector3 feet, Vector3 target)
        {
            // The pool is shared by both targets, so only the growth since this moment counts, and
            // it must be more than 20 points.
            var before = Scratches(game).Sum(line => line.Points.Count);
            game.Player.StandAt(feet)
                .LookAt(target)
                .Holding(MouseButton.Right, () => game.Player.Wait(0.6f).Sweep(-25).Sweep(25));
            Assert.True(Scratches(game).Sum(line => line.Points.Count) > before + 20);
        }
    }

    [Fact]
    public void What_is_dug_away_takes_every_scratch_with_it_that_touches_it()
    {
        using var game = new CatGame(_ => { });
        var pool = game.Scene.Require<ClawDrawLineObjectPool>();
        var (fromBeside, onItsBulge, elsewhere) = (pool.GetDrawLine(), pool.GetDrawLine(), pool.GetDrawLine());
        // Only the second point of this line is inside the bounds, yet the whole line must go and
        // not just that end.
        fromBeside.Points = [new(-2, 0, 0), new(0.4f, 0, 0)];
        onItsBulge.Points = [new(0, 0.6f, 0), new(0.1f, 0.6f, 0)];
        elsewhere.Points = [new(2, 0, 0), new(3, 0, 0)];

        pool.EraseWithin(new Bounds(Vector3.Zero, Vector3.One));

        // An erased line has no points left. The one that starts at x 2 keeps both of its own.
        Assert.Equal([0, 0, 2], new[] { fromBeside, onItsBulge, elsewhere }.Select(line => line.Points.Count));
    }

    [Fact]
    public void A_cat_with_its_nose_to_a_thin_wall_claws_the_side_it_is_on()
    {
        using var game = new CatGame(scene =>
            scene.Put(
                Prop.Named("Boards").Looks(new Model().Solid(Shapes.Block(2, 1, 0.1f), Palette.Oak)).Fixed(),
                0,
                0,
                1
            )
        );

        // Walking on for a second presses the nose to the boards, so the claws start as close to
        // the wall as the cat can get.
        game.Player.Hold(Key.W, 1).Holding(MouseButton.Right, () => game.Player.Wait(1));

        var points = Scratches(game).SelectMany(line => line.Points).ToArray();
        Assert.True(points.Length > 30);
        // The wall is 0.1 thick around z 1, so its near side is at 0.95 and its far side at 1.05.
        // The tolerance of 0.01 tells them apart.
        Assert.All(points, point => Assert.Equal(0.95f, point.Z, 0.01f));
    }

    [Fact]
    public void Claws_held_against_a_character_scar_it_and_a_stroke_moves_from_body_to_head()
    {
        using var game = new CatGame(scene => scene.Put(Character(), 0, 0, 1));
        // The masks are expected in the order in which Character adds its parts: body, the part
        // without a claw marker, head.
        var masks = game.Scene.Require<CharacterPaintableContainer>().Paintables;
        var claws = game.Scene.Require<ClawsOnPawLineDrawer>();

        game.Player.Before(new(-0.06f, 0.3f, 0.95f), 0.35f)
            .Holding(
                MouseButton.Right,
                () =>
                {
                    game.Player.Wait(0.8f);
                    // The claws start left of x 0, where the body ends and the head begins, so at
                    // first only the body is scarred.
                    Assert.Equal([true, false, false], masks.Select(IsScarred));
                    game.Player.Sweep(5);
                    Assert.True(claws.IsTouching());

                    // This sweep carries the same stroke over the border at x 0. The painter must
                    // then be working on the head alone and have let go of the body.
                    game.Player.Sweep(20);
                    Assert.Equal(
                        [false, false, true],
                        masks.Select(mask => Painter.IsPainting(claws._worldspacePainter, mask))
                    );
                }
            );

        // Moving on to the head must not wipe the scars already on the body.
        Assert.Equal([true, false, true], masks.Select(IsScarred));
    }

    [Fact]
    public void Claws_that_stay_on_somebody_who_sways_leave_thin_lines_and_no_patch()
    {
        const int Half = byte.MaxValue / 2;
        using var game = new CatGame(scene => scene.Put(Character(), 0, 0, 1));
        var mask = game.Scene.Require<CharacterPaintableContainer>().Paintables[0];
        var body = mask.Require<Rigidbody>();
        var (place, start) = (body.Position, game.Runtime.Time.Now);

        game.Player.Before(new(-0.2f, 0.3f, 0.95f), 0.35f)
            .Holding(
                MouseButton.Right,
                () =>
                {
                    // For nine seconds the body is moved before every frame, by up to 0.05
                    // sideways and 0.025 up and down. The two rhythms differ, so the claws don't
                    // just retrace one line.
                    while (game.Runtime.Time.Now - start < 9)
                    {
                        var time = (float)(game.Runtime.Time.Now - start);
                        body.Position =
                            place + new Vector3(MathF.Sin(5 * time), 0.5f * MathF.Sin(3.1f * time), 0) * 0.05f;
                        game.RunFrames();
                    }
                }
            );

        var (texture, inked) = (mask.PaintTexture, new List<Vector3>());
        // Turns the index of each pixel that is more than half opaque into its column and row.
        for (var i = 0; i < texture.Pixels.Length; i++)
            if (texture.Pixels[i].A > Half)
                inked.Add(new Vector3(i % texture.Width, i / texture.Width, 0));
        var spread = Bounds.Around([.. inked]).Size;
        // Compares the inked pixels with the rectangle around them. Thin lines fill 5 to 40
        // percent of it, while a solid patch would fill nearly all.
        Assert.InRange(inked.Count / (spread.X * spread.Y), 0.05f, 0.4f);
    }

    /// <summary>
    /// Character's masks start with a default colour of all zeros, so any other byte means that
    /// something was painted.
    /// </summary>
    private static bool IsScarred(BasePaintable mask) => mask.PaintTexture.Bytes.ContainsAnyExcept((byte)0);

    /// <summary>
    /// Lines with few or no points can be among these, which is why callers look at the points and
    /// don't just count lines.
    /// </summary>
    private static IEnumerable<LineRenderer> Scratches(CatGame game) =>
        game.Scene.Require<ClawDrawLineObjectPool>().GetAllInChildren<LineRenderer>();

    /// <summary>A body on the left and a head on the right, within what keeps it out of walls.</summary>
    private static Prop Character()
    {
        var character = Prop.Named("Character");
        // The walker block reaches 0.15 forward of the middle and the parts only 0.05, so claws
        // meet the walker's layer before the parts that take the scars.
        character
            .Part("Walker", new Model().Solid(Shapes.Block(0.8f, 0.6f, 0.3f), Materials.Matte), Vector3.Zero)
            .OnLayer(GameLayers.Walker)
            .With(new Rigidbody { IsKinematic = true });
        // Body and head are 0.4 wide and centred at -0.2 and 0.2, so they meet at x 0. The part
        // between them in the list stands 2 aside with no claw marker and must stay unscarred.
        foreach (
            var (x, marker) in new (float, Component)[]
            {
                (-0.2f, new BodyClawMarker()),
                (2, new DirtTag()),
                (0.2f, new HeadClawMarker()),
            }
        )
            character
                .Part(
                    "Part",
                    new Model().Solid(Shapes.Block(0.4f, 0.6f, 0.1f), Materials.Matte.Clone()).Unwrapped(),
                    new(x, 0, 0)
                )
                .OnLayer(GameLayers.Character)
                .With(new Rigidbody { IsKinematic = true })
                .With(marker)
                .With(
                    new WorldspacePaintable
                    {
                        Category = PaintableCategory.Scars,
                        _resolution = 512,
                        _defaultColor = new(0, 0, 0, 0),
                    }
                );
        return character
            .Tagged<CharacterPaintableContainer>()
            .Tagged<InjectionScope>()
            .Tagged<ActorAI>()
            .Tagged<ActorInitializer>();
    }
}
