/*
 * Translates the engine's render state into OpenGL's and remembers what it last set. Apply returns
 * early if nothing differs, and otherwise sends the whole state. AllowAllWrites changes the write
 * masks behind that memory, so it clears it. The scissor is set at each call and not remembered.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Silk.NET.OpenGL;

namespace Housecat.Desktop.OpenGL;

/// <summary>Sets blending, depth, stencil, culling and the scissor, when they differ from the last draw's.</summary>
internal sealed class GlState
{
    private readonly GL _gl;
    /// <summary>
    /// Null when OpenGL's state is unknown, which makes the next Apply send everything.
    /// </summary>
    private RenderState? _state;
    /// <summary>
    /// Kept apart from _state, because it comes from the draw's matrix and not from its material.
    /// </summary>
    private bool? _isMirrored;

    public GlState(GL gl)
    {
        _gl = gl;
        gl.Enable(EnableCap.DepthTest);
        // The constant that BlendWeight.Print refers to. It is set once and holds for every draw.
        gl.BlendColor(0, 0, 0, Material.OpacityOfPrint);
        // Pixel rows follow each other without gaps. With OpenGL's default of 4, an R8 image 3
        // pixels wide would be read as if its rows had 4 bytes.
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
    }

    public void SetScissor(Rect? pixels)
    {
        Switch(EnableCap.ScissorTest, pixels is not null);
        if (pixels is not { } area)
            return;

        // The edges are rounded, not the size, so neighbours still meet: 0 to 10.4 and 10.4 to 20
        // become 0 to 10 and 10 to 20. An area whose maximum lies below its minimum becomes empty,
        // as a negative size would turn into a huge unsigned one.
        var (min, max) = (Vector2.Round(area.Min), Vector2.Round(area.Max));
        _gl.Scissor((int)min.X, (int)min.Y, (uint)MathF.Max(max.X - min.X, 0), (uint)MathF.Max(max.Y - min.Y, 0));
    }

    /// <summary>Clears obey the write masks.</summary>
    public void AllowAllWrites()
    {
        _gl.DepthMask(true);
        _gl.ColorMask(true, true, true, true);
        _state = null;
    }

    public void Apply(in RenderState state, bool isMirrored)
    {
        // Clockwise triangles face the viewer, unless the matrix mirrors them. This comes before
        // the early return, as two draws with the same state can differ in it.
        if (_isMirrored != isMirrored)
            _gl.FrontFace(isMirrored ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        _isMirrored = isMirrored;
        if (_state == state)
            return;

        _state = state;
        Switch(EnableCap.Blend, state.Blends);
        _gl.BlendFuncSeparate(
            ToGl(state.Source),
            ToGl(state.Destination),
            ToGl(state.AlphaSource),
            ToGl(state.AlphaDestination)
        );
        _gl.BlendEquation(ToGl(state.Operation));

        // The test itself stays enabled, and Comparison.Disabled becomes Always. With the test off
        // OpenGL would write no depth either.
        _gl.DepthFunc(ToGl(state.DepthTest));
        _gl.DepthMask(state.WritesDepth);
        // One value serves as both the slope's factor and the constant offset.
        Switch(EnableCap.PolygonOffsetFill, state.DepthOffset != 0);
        _gl.PolygonOffset(state.DepthOffset, state.DepthOffset);

        Switch(EnableCap.CullFace, state.Cull != CullMode.Off);
        // Has no effect while culling is off.
        _gl.CullFace(state.Cull == CullMode.Front ? TriangleFace.Front : TriangleFace.Back);

        var mask = state.ColourMask;
        _gl.ColorMask(
            (mask & ColourMask.Red) != 0,
            (mask & ColourMask.Green) != 0,
            (mask & ColourMask.Blue) != 0,
            (mask & ColourMask.Alpha) != 0
        );

        Switch(EnableCap.StencilTest, state.StencilTest != Comparison.Disabled);
        _gl.StencilFunc(ToGl(state.StencilTest), state.StencilReference, byte.MaxValue);
        // The stencil changes only where both the stencil and the depth test pass.
        _gl.StencilOp(GLEnum.Keep, GLEnum.Keep, ToGl(state.StencilPass));
    }

    private static GLEnum ToGl(BlendWeight weight) =>
        weight switch
        {
            BlendWeight.Zero => GLEnum.Zero,
            BlendWeight.DestinationColour => GLEnum.DstColor,
            BlendWeight.SourceColour => GLEnum.SrcColor,
            BlendWeight.OneMinusDestinationColour => GLEnum.OneMinusDstColor,
            BlendWeight.SourceAlpha => GLEnum.SrcAlpha,
            BlendWeight.OneMinusSourceColour => GLEnum.OneMinusSrcColor,
            BlendWeight.DestinationAlpha => GLEnum.DstAlpha,
            BlendWeight.OneMinusDestinationAlpha => GLEnum.OneMinusDstAlpha,
            BlendWeight.OneMinusSourceAlpha => GLEnum.OneMinusSrcAlpha,
            BlendWeight.Print => GLEnum.ConstantAlpha,
            _ => GLEnum.One,
        };

    private static GLEnum ToGl(BlendOperation operation) =>
        operation switch
        {
            BlendOperation.Subtract => GLEnum.FuncSubtract,
            BlendOperation.ReverseSubtract => GLEnum.FuncReverseSubtract,
            BlendOperation.Min => GLEnum.Min,
            BlendOperation.Max => GLEnum.Max,
            _ => GLEnum.FuncAdd,
        };

    /// <summary>
    /// Whatever isn't listed passes always, Disabled included.
    /// </summary>
    private static GLEnum ToGl(Comparison comparison) =>
        comparison switch
        {
            Comparison.Never => GLEnum.Never,
            Comparison.Less => GLEnum.Less,
            Comparison.Equal => GLEnum.Equal,
            Comparison.LessOrEqual => GLEnum.Lequal,
            Comparison.Greater => GLEnum.Greater,
            Comparison.NotEqual => GLEnum.Notequal,
            Comparison.GreaterOrEqual => GLEnum.Gequal,
            _ => GLEnum.Always,
        };

    /// <summary>
    /// Increment and Decrement stop at the ends of the range instead of wrapping round.
    /// </summary>
    private static GLEnum ToGl(StencilOperation operation) =>
        operation switch
        {
            StencilOperation.Zero => GLEnum.Zero,
            StencilOperation.Replace => GLEnum.Replace,
            StencilOperation.Increment => GLEnum.Incr,
            StencilOperation.Decrement => GLEnum.Decr,
            StencilOperation.Invert => GLEnum.Invert,
            _ => GLEnum.Keep,
        };

    private void Switch(EnableCap capability, bool isOn)
    {
        if (isOn)
            _gl.Enable(capability);
        else
            _gl.Disable(capability);
    }
}
