/*
 * Checks what drawing costs over time: memory allocated for each picture, GL objects left behind,
 * shaders compiled and pictures painted again. The constructor registers a full room and an empty
 * street and loads the room, so each test starts in a scene that has been drawn. Leaving for the
 * street and coming back builds everything in the room anew, which makes leaks add up. Load runs
 * frames after each change, so counts are taken of a scene in use.
 */
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using SkiaSharp;

namespace Housecat.Desktop.Tests.OpenGL;

public sealed class ResourceTests : IDisposable
{
    private readonly DrawnRuntime _test = new();

    public ResourceTests()
    {
        // A small shadow map keeps the many pictures of these tests cheap.
        _test.Graphics.Quality = _test.Graphics.Quality with { ShadowMapSize = 64 };
        _test.Runtime.Scenes.Register("Room", BuildRoom);
        _test.Runtime.Scenes.Register("Street", static _ => { });
        Load("Room");
    }

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Drawing_allocates_nothing_whether_things_keep_still_or_move()
    {
        Assert.Equal(0, _test.AllocatedIn(60));

        // Found before the measuring begins, so that the search does not count as allocation.
        var things = _test.Scene.FindAll<Renderer>();
        _test.Graphics.FrameRendered += () =>
            Array.ForEach(things, static thing => thing.Transform.Rotate(Vector3.One));
        Assert.Equal(0, _test.AllocatedIn(60));
    }

    [Fact]
    public void Loading_scenes_fifty_times_leaks_no_object_and_spares_lasting_textures()
    {
        var photo = new RenderTexture(4, 4) { OutlivesScene = true };
        _test.Graphics.Commands.Clear(photo, Colour.Red);
        // One round trip before the first count, so that whatever is made once and then kept
        // belongs to the baseline.
        LeaveAndReturn();
        var (objects, picture) = (CountGlObjects(), _test.Draw());

        for (var i = 0; i < 50; i++)
        {
            // The scene is left before the answer is handed over, so the request has to be dropped
            // with it. Calling back would fail the test.
            _test.Graphics.RequestReadback(photo, _ => Assert.Fail("The scene that asked is gone."));
            LeaveAndReturn();
        }

        // Compared kind by kind, so a lost texture cannot be offset by a buffer too few.
        Assert.Equal(objects, CountGlObjects());
        Assert.Equal(picture.Bytes, _test.Draw().Bytes);
        Assert.Equal(Colour.Red, _test.Graphics.ReadPixels(photo).GetPixel(0, 0));
    }

    [Fact]
    public void A_disposed_mesh_is_freed_within_the_scene_and_a_warmed_up_variant_is_not_compiled_again()
    {
        var material = new Material(BuiltInShaders.Toon);
        material.EnableKeyword("CV_USE_FRESNEL");
        // Has the variant compiled before the count. Without it the program would be counted as a
        // new object below.
        _test.Graphics.WarmUp(material);
        _test.RunFrames();
        var before = _test.Device.ObjectCount;

        // A clone, to show that the compiled variant belongs to the shader and its keywords and
        // not to one material. The one object more is the mesh.
        var thing = _test.Show(Primitives.Quad(), material.Clone(), Vector3.UnitZ);
        _test.RunFrames();
        Assert.Equal(before + 1, _test.Device.ObjectCount);

        // The mesh is disposed of by hand while its scene lives on, and the count must fall again
        // without a change of scene.
        thing.Mesh!.Dispose();
        thing.SceneObject.Destroy();
        _test.RunSeconds(1);
        Assert.Equal(before, _test.Device.ObjectCount);
    }

    [Fact]
    public void A_scene_that_is_looked_at_at_once_compiles_what_comes_later_between_its_pictures()
    {
        // Four keywords make four variants of the toon shader that the room has not used.
        string[] looks = ["CV_USE_FRESNEL", "CV_USE_SPECULAR", "CV_USE_DISSOLVE", "_ALPHATEST_ON"];
        _test.Runtime.Scenes.Register(
            "Window",
            scene =>
            {
                scene.Spawn(new SceneObject("Eye")).Add(new Camera());
                // Set before the materials are handed in, so that they wait for later pictures
                // instead of holding up the first.
                _test.Graphics.WarmsUpGradually = true;
                foreach (var look in looks)
                {
                    var material = new Material(BuiltInShaders.Toon);
                    material.EnableKeyword(look);
                    _test.Graphics.WarmUp(material);
                }
            }
        );
        var before = _test.Device.ProgramCount;

        _test.Runtime.Scenes.Load("Window");
        _test.RunFrames();
        // The first picture must come without compiling any of the four.
        Assert.Equal(before, _test.Device.ProgramCount);

        // Some pictures may have other things to hand over.
        _test.RunFrames(looks.Length * 3);
        // Twelve frames for four variants leave room for pictures in which nothing is compiled.
        Assert.Equal(before + looks.Length, _test.Device.ProgramCount);
    }

    [Fact]
    public void A_picture_is_painted_again_only_in_another_scene_or_for_whoever_needs_its_pixels()
    {
        var paintings = 0;
        var picture = ImageTexture.PaintMeanwhile(
            4,
            4,
            canvas =>
            {
                canvas.Clear(SKColors.Red);
                // Counted with Interlocked, as the painting may run on another thread than the
                // test.
                Interlocked.Increment(ref paintings);
            }
        );
        var copy = new RenderTexture(4, 4);
        Look(expectedPaintings: 1);
        // Loading the same scene again keeps the picture. Passing through the street lets go of
        // it, and the next look has it painted a second time.
        Load("Room");
        Look(expectedPaintings: 1);
        LeaveAndReturn();
        Look(expectedPaintings: 2);

        // Reading a pixel in memory takes a third painting, because the pixels are not kept once
        // the texture has been drawn from.
        Assert.Equal(Colour.Red, picture.GetPixel(1, 1));
        Assert.Equal(3, paintings);

        // What comes later is only rehearsed, and needs no picture for that.
        _test.Graphics.WarmUp(new Material(BuiltInShaders.Toon) { Texture = picture });
        LeaveAndReturn();
        LeaveAndReturn();
        Assert.Equal(3, paintings);

        void Look(int expectedPaintings)
        {
            // Copying draws from the picture and so brings about its painting. The count is
            // compared only after the copy has been read back, when the painting must be done.
            _test.Graphics.Commands.Copy(picture, copy);
            Assert.Equal(Colour.Red, _test.Graphics.ReadPixels(copy).GetPixel(1, 1));
            Assert.Equal(expectedPaintings, paintings);
        }
    }

    /// <summary>
    /// Holds one of each kind of renderer that the tests watch, along with a sky and a camera that
    /// draws into a texture. Textures and meshes are made anew on each load, so anything not freed
    /// raises the count.
    /// </summary>
    private static void BuildRoom(Scene scene)
    {
        var toon = new Material(BuiltInShaders.Toon) { Texture = ImageTexture.Solid(Colour.Red) };
        Place(new Camera(), z: 0);
        Place(new Camera { Target = new RenderTexture(8, 8) { HasDepth = true } }, z: 0);
        Place(new Lighting { Sky = new Material(BuiltInShaders.Sky) }, z: 0);
        Place(new MeshRenderer(Primitives.Box(Vector3.One), toon), z: 3).Properties.SetFloat("_RimStrength", 1);
        Place(new LineRenderer { Points = [Vector3.UnitZ, Vector3.One] }, z: 0);
        Place(new TubeRenderer { Points = [Vector3.Zero, Vector3.One], SharedMaterial = toon }, z: 2);
        Place(new InstancedRenderer { Mesh = Primitives.Quad(), SharedMaterial = toon }, z: 0)
            .Instances.Add(Matrix4x4.CreateTranslation(1, 0, 5));

        var skin = Primitives.Quad();
        // Ties all corners to bone 0, the renderer's own transform.
        skin.SetBoneWeights([.. Enumerable.Repeat(BoneWeight.Rigid(0), skin.VertexCount)]);
        var skinned = Place(new SkinnedMeshRenderer { SharedMaterial = toon }, z: 2);
        // Comes after Place, which gives the renderer the scene object whose transform it is bound
        // to.
        skinned.Bind(skin, skinned.Transform);

        // Gives back the component, so that a caller can go on setting it up once it is in the
        // scene.
        T Place<T>(T component, float z)
            where T : Component
        {
            var holder = new SceneObject(typeof(T).Name);
            holder.Add(component);
            scene.Spawn(holder, new Vector3(0, 0, z), Quaternion.Identity);
            return component;
        }
    }

    private void LeaveAndReturn()
    {
        Load("Street");
        Load("Room");
    }

    /// <summary>
    /// The frames let the new scene be drawn and the old one's objects be freed before a test goes
    /// on.
    /// </summary>
    private void Load(string scene)
    {
        _test.Runtime.Scenes.Load(scene);
        _test.RunFrames();
    }

    /// <summary>Asks the driver, not the device's own books.</summary>
    private int[] CountGlObjects()
    {
        var gl = _test.Gl;
        Func<uint, bool>[] kinds =
        [
            gl.IsBuffer,
            gl.IsTexture,
            gl.IsVertexArray,
            gl.IsFramebuffer,
            gl.IsRenderbuffer,
            gl.IsProgram,
        ];
        // GL offers no list of its objects, so each name from 1 to 5000 is tried for each kind.
        // Objects with higher names would not be counted.
        return [.. kinds.Select(exists => Enumerable.Range(1, 5000).Count(name => exists((uint)name)))];
    }
}
