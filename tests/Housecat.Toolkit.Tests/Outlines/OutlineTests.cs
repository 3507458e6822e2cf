/*
 * Tests outlines from the mesh they prepare to the order in which they are drawn. Outlined spawns
 * a box, attaches an outline and runs frames so that it is set up before a test activates it.
 * Activated outlines enter a list held by OutlineRenderingManager and stay there until their fades
 * finish or they are destroyed. The recording device keeps the draw calls, from which the tests
 * read material states and names.
 */
using Housecat.Engine;
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Testing;
using Housecat.Toolkit.Outlines;

namespace Housecat.Toolkit.Tests.Outlines;

public sealed class OutlineTests : IDisposable
{
    private readonly RecordingDevice _device = new();
    private readonly TestRuntime _test;

    public OutlineTests()
    {
        _test = new TestRuntime(new RuntimeOptions { GraphicsDevice = _device });
        _test.Spawn<Camera>();
    }

    /// <summary>
    /// Reads the shared manager, so outlines that are still fading out are counted too.
    /// </summary>
    private static int Listed => OutlineRenderingManager.Instance.ActiveElements.Length;

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Parts_are_merged_in_the_owners_space_and_hard_corners_share_one_normal()
    {
        var crate = new SceneObject("Crate");
        crate.Transform.LocalPosition = new Vector3(5, 0, 0);
        crate.Add(Box());
        var lid = new SceneObject("Lid", crate);
        lid.Transform.LocalPosition = new Vector3(0, 3, 0);
        lid.Add(Box());
        var outline = crate.Add<OutlineRenderer>();
        // The tree is complete before it is spawned, so both boxes are present when the outline
        // starts.
        _test.Spawn(crate);
        _test.RunFrames();

        var mesh = outline.ProcessedMesh!;
        Assert.Equal("Crate - Outline", mesh.Name);
        // The top corner is the lid's offset of 3 plus half a box. The crate's own offset of 5
        // along X must not appear, because the mesh is in the space of the crate.
        Near.Equal(new Vector3(0.5f, 3.5f, 0.5f), mesh.Bounds.Max);
        var corners = mesh.GetPositions();
        for (var i = 0; i < corners.Length; i++)
        {
            // The lid covers heights 2.5 to 3.5 and the crate -0.5 to 0.5, so a height of 2 tells
            // them apart. At a cube's corner the three face normals average to the direction from
            // its centre, which is what TexCoord0 should hold.
            var centre = corners[i].Y > 2 ? lid.Transform.LocalPosition : Vector3.Zero;
            Near.Equal((corners[i] - centre).Normalized, mesh.Read(VertexAttribute.TexCoord0)[i].AsVector3());
        }
    }

    [Fact]
    public void Each_side_of_a_thin_shell_swells_its_own_way()
    {
        var shell = new MeshBuilder();
        // Both sides use the same three positions with opposite normals. Averaging by position
        // alone would cancel them to zero, so each vertex is expected to keep the direction of its
        // own side.
        foreach (var side in new[] { Vector3.UnitZ, -Vector3.UnitZ })
        {
            var corners = new[] { Vector3.Zero, Vector3.UnitX, Vector3.UnitY };
            // ToArray adds all three vertices before the first index is taken. Without it the lazy
            // query would add just one, and first + 1 and first + 2 would point at nothing.
            var first = corners.Select(corner => shell.AddVertex(corner, side)).ToArray()[0];
            shell.AddTriangle(first, first + 1, first + 2);
        }
        var lid = _test.Spawn(new MeshRenderer(shell.ToMesh(), new Material(BuiltInShaders.Unlit)));

        var outline = lid.SceneObject.Add<OutlineRenderer>();
        _test.RunFrames();

        var mesh = outline.ProcessedMesh!;
        var normals = mesh.GetNormals();
        for (var i = 0; i < normals.Length; i++)
            Near.Equal(normals[i], mesh.Read(VertexAttribute.TexCoord0)[i].AsVector3());
    }

    [Fact]
    public void All_masks_are_drawn_before_the_outlines_and_both_in_group_order()
    {
        // Group 4 is activated before group 1 so that the order of activation differs from the
        // expected order of drawing.
        Outlined(
                new()
                {
                    OutlineGroup = 4,
                    IsTintUsed = true,
                    TintVisibilityMode = VisibilityMode.BehindObjects,
                }
            )
            .Activate();
        Outlined(new() { OutlineGroup = 1 }).Activate();

        // Setting up the outlines already ran frames, so their draws are discarded.
        _device.Draws.Clear();
        _test.RunFrames();

        // A false entry writes no colour and stands for a mask, a true entry for a visible pass.
        // The tint of group 4 comes last as its own pair, with a stencil reference of 5. Draws
        // without a stencil test, such as the boxes themselves, are filtered out.
        Assert.Equal(
            [(false, 1), (false, 4), (true, 1), (true, 4), (false, 5), (true, 5)],
            _device
                .Draws.Select(draw => draw.Call.Material.State)
                .Where(state => state.StencilTest != Comparison.Disabled)
                .Select(state => (state.ColourMask != ColourMask.None, state.StencilReference))
        );
    }

    /// <summary>
    /// Without a line fade the outline leaves at once. In the second case the tint speed is set but
    /// its fade is off, so it does not count. In the third the tint needs 1 / 2 = 0.5 seconds,
    /// longer than the 0.2 of the line.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0f)]
    [InlineData(true, false, 0.2f)]
    [InlineData(true, true, 0.5f)]
    public void An_outline_stays_listed_until_its_slowest_fade_is_over(bool lineFades, bool tintFades, float seconds)
    {
        var outline = Outlined(
            new()
            {
                UseOutlineAnimation = lineFades,
                IsTintUsed = true,
                UseTintAnimation = tintFades,
                TintAnimationSpeed = 2,
            }
        );
        outline.Activate();
        outline.Deactivate();

        Assert.Equal(seconds, _test.RunUntil(() => Listed == 0, withinSeconds: 1), 0.02f);
    }

    [Fact]
    public void Lighting_a_fading_outline_again_lists_it_once_and_keeps_it_lit()
    {
        var outline = Outlined(new() { UseOutlineAnimation = true });
        var switches = 0;
        outline.OnActivate += () => switches++;
        outline.Activate();
        // Activating an outline that is already lit must not raise the event again, while
        // activating one that is fading must. That makes two.
        outline.Activate();
        outline.Deactivate();
        outline.Activate();
        // A second is longer than the fade, so a fade that had not been cancelled would have
        // removed the outline by now.
        _test.RunSeconds(1);
        Assert.Equal((2, 1), (switches, Listed));

        outline.Deactivate();
        _test.RunSeconds(1);
        Assert.Equal(0, Listed);
    }

    [Fact]
    public void Destroyed_outlines_leave_the_list_however_long_it_has_grown()
    {
        // As 7 and 25 share no factor, the groups are the numbers 0 to 24 without repeats, in
        // mixed order. The five left at the end have the groups 15, 22, 4, 11 and 18, and they
        // must still be listed in ascending order.
        var outlines = Enumerable.Range(0, 25).Select(i => Outlined(new() { OutlineGroup = i * 7 % 25 })).ToArray();
        Array.ForEach(outlines, outline => outline.Activate());

        Array.ForEach(outlines[..20], outline => outline.SceneObject.DestroyNow());

        Assert.Equal(
            outlines[20..].OrderBy(outline => outline.OutlineGroup),
            OutlineRenderingManager.Instance.ActiveElements.ToArray()
        );
    }

    [Fact]
    public void A_mix_of_meshes_with_and_without_tangents_is_reported_and_never_drawn()
    {
        var (plain, bumpy) = (_test.Spawn(Box()), _test.Spawn(Box()));
        // The presence of the attribute is what matters here, so its values can stay zero.
        bumpy.Mesh!.SetAttribute<Vector4>(VertexAttribute.Tangent, new Vector4[bumpy.Mesh.VertexCount]);

        Outlined(new() { RenderersToOutline = [plain, bumpy] }).Activate();
        _test.RunFrames();

        Assert.Contains(_test.Messages, text => text.StartsWith("[OutlineRenderer] Some meshes have tangents"));
        // The names recorded since the start are searched, so the mask must not have been drawn in
        // a single frame.
        Assert.DoesNotContain("OutlineMaskMaterial", _device.MaterialNames);
    }

    private static MeshRenderer Box() => new(Primitives.Box(Vector3.One), new Material(BuiltInShaders.Unlit));

    /// <summary>
    /// Attaches the outline to a new box and returns it without activating it, so the caller
    /// decides when it is listed.
    /// </summary>
    private OutlineRenderer Outlined(OutlineRenderer outline)
    {
        _test.Spawn(Box()).SceneObject.Add(outline);
        _test.RunFrames();
        return outline;
    }
}
