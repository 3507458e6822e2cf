/*
 * Builds a scene with a vase, a toy and a crowd of crockery, lets it settle undrawn until the vase
 * is merged, and then checks outlining, grabbing, breaking and dissolving. The constructor does
 * the loading and settling, and xUnit runs it anew for each test, so no test sees another's
 * damage. The tests disturb one prop and hand over to DrawsSaved, which draws the same frozen
 * moment with batch groups on and then off. It fails on a visible difference and returns the
 * number of draws that merging spared.
 */
using Housecat.Content;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Locations;
using Housecat.Content.Props;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Batching.Groups;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Animations;
using Housecat.Testing.Game;
using Housecat.Toolkit.Outlines;
using Housecat.Toolkit.Toon;

namespace Housecat.Desktop.Tests.OpenGL;

/// <summary>
/// Whatever happens to a merged prop, the picture is the one that the props would draw by themselves.
/// </summary>
public sealed class RestingPropTests : IDisposable
{
    private const int Clutter = 200;

    /// <summary>
    /// Build assigns _vase while the scene is loading, so it is null until the constructor has
    /// loaded the scene.
    /// </summary>
    private readonly DrawnRuntime _test = new(960, 540);
    private readonly TestPlayer _player;
    private Prop _vase = null!;

    public RestingPropTests()
    {
        HousecatGame.Prepare(_test.Runtime, quests: () => []);
        var name = SceneLoadingService.NameOf(SceneType.GrannyHouseScene)!;
        _test.Runtime.Scenes.Register(name, Build);
        _test.Runtime.Scenes.Load(name);
        // At 60 steps a second this is 720 frames, in which the props come to rest and merge. The
        // assertion below stops a test from passing on props that were never merged.
        RunUnseen(seconds: 12);
        _player = new TestPlayer(_test);
        Assert.True(_vase.SceneObject.GetInChildren<TransformBasedBatchElement>()!.IsMerged);
    }

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Two_hundred_resting_props_take_a_few_draws_and_can_be_outlined_and_grabbed()
    {
        _player.LookAt(_vase.SceneObject);
        // At least 150 draws must be spared for 200 props. The upper bound of 400 catches a second
        // picture that draws far more than the props could need.
        Assert.InRange(DrawsSaved("outlined"), Clutter * 3 / 4, Clutter * 2);
        Assert.True(_vase.Get<OutlineRenderer>().IsActive);

        _player.Interact();
        Assert.Equal(GameLayers.Overlay, _vase.SceneObject.Layer);
        DrawsSaved("grabbed");
    }

    [Fact]
    public void A_broken_prop_leaves_only_its_pieces()
    {
        _vase.Get<Breakable>().Break();
        DrawsSaved("broken", frames: 8);
        Assert.DoesNotContain(_test.Messages, text => text.Contains(nameof(TransformBasedBatchElement)));
    }

    [Fact]
    public void A_dissolving_prop_fades_from_where_it_lay()
    {
        var noise = ImageTexture.Generate(32, 32, uv => Colour.White * Noise.Perlin(uv.X * 16, uv.Y * 16));
        var toy = _test.Scene.FindNamed("Toy")!;
        var material = new CelvaneMaterial(new Material(BuiltInShaders.Toon)) { DissolveMap = noise }.SourceMaterial;
        // The toy must be merged before it dissolves, or the test would not cover the change from
        // merged to separate drawing.
        Assert.True(toy.GetInChildren<TransformBasedBatchElement>()!.IsMerged);

        toy.Add(
                new DissolveTeleporter
                {
                    _visual = toy.GetInChildren<MeshRenderer>()!.SceneObject,
                    _dissolveMaterial = material,
                    _dissolveScale = 40,
                }
            )
            .Dissolve();

        DrawsSaved("dissolving", frames: 28);
        Assert.DoesNotContain(_test.Messages, text => text.Contains(nameof(TransformBasedBatchElement)));
    }

    private void Build(Scene scene)
    {
        var house = new Building("House", Daylight.Homely());
        var room = house.Room("Parlour", 6, 6, RoomStyle.Parlour);
        _vase = room.Place(Crockery.Vase(), at: (3, 1.55f));
        // Fills a grid of 20 columns and 10 rows: i / 20 is an integer division, so prop 45 stands
        // in column 5 of row 2, at (1.85, 3.54).
        for (var i = 0; i < Clutter; i++)
            room.Place(
                i % 2 == 0 ? Crockery.Mug(Palette.Brights[i % 7]) : Crockery.Plate(),
                at: (0.6f + i % 20 * 0.25f, 3 + i / 20 * 0.27f),
                turn: i * 37
            );

        // The collider's centre is raised by half its height, which puts its underside at the
        // prop's origin.
        var toy = Prop.Named("Toy").With(new BoxCollider { Size = new(0.2f), Centre = Vector3.Up * 0.1f });
        toy.Part("Look", new Model().Add(Shapes.Box(0.2f, 0.2f, 0.2f), Palette.Tomato));
        room.Place(toy.Body(mass: 1), at: (3.4f, 1.9f), turn: 30);

        scene.Spawn(house.Build());
        _ = new Stage(scene, SceneType.GrannyHouseScene, new SceneController(), start: new Vector3(3, 0, 1));
    }

    private void RunUnseen(float seconds)
    {
        for (var frame = 0; frame < seconds * 60; frame++)
            _test.Runtime.RunFrame(1 / 60f, draw: false);
    }

    /// <summary>Holds time still and compares the picture with and without merging.</summary>
    private int DrawsSaved(string moment, int frames = 1)
    {
        _test.RunFrames(frames);
        // Time stops only after the requested frames have run, so both pictures show one moment
        // and differ only by the merging. It runs again before the assertion.
        _test.Runtime.Time.TimeScale = 0;
        // The tuple is evaluated from left to right, so Draws is read after the last picture has
        // been drawn.
        var (merged, mergedDraws) = (DrawSettled(), _test.Graphics.Statistics.Draws);

        var groups = _test.Scene.FindAll<TransformBasedBatchGroup>();
        Array.ForEach(groups, group => group.Enabled = false);
        var (apart, apartDraws) = (DrawSettled(), _test.Graphics.Statistics.Draws);
        Array.ForEach(groups, group => group.Enabled = true);
        _test.Runtime.Time.TimeScale = 1;

        // Bytes are subtracted as ints and cannot wrap. Differences up to 16 are ignored, and
        // fewer than one channel in 2000 may exceed that.
        var differing = merged
            .Bytes.ToArray()
            .Zip(apart.Bytes.ToArray())
            .Count(pair => Math.Abs(pair.First - pair.Second) > 16);
        Assert.True(differing < merged.Bytes.Length / 2000, $"{differing} channels differ when {moment}.");
        return apartDraws - mergedDraws;
    }

    /// <summary>New shadows are drawn a few to a frame.</summary>
    private ImageTexture DrawSettled()
    {
        for (var frame = 0; frame < 16; frame++)
            _test.Draw();
        return _test.Draw();
    }
}
