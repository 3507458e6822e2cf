using System.Runtime.InteropServices;
using Housecat.Engine.Graphics.Text;
using Housecat.Engine.Timing;
using Housecat.Engine.UI.Drawing;
using Housecat.Engine.UI.Pointers;
using Housecat.Engine.UI.Text;

namespace Housecat.Engine.UI;

/// <summary>The canvases of a runtime: it hands them the pointers, lays them out and has them drawn.</summary>
public sealed class InterfaceSystem : IDisposable
{
    private readonly Runtime _runtime;
    private readonly List<Canvas> _canvases = [];
    private readonly CanvasPainter? _painter;
    private Font? _font;
    private int _lastVirtualId = PointerEvent.MouseId;

    internal InterfaceSystem(Runtime runtime)
    {
        _runtime = runtime;
        runtime.Loop.On(FramePhase.Pointers, new PointerRouter(runtime, this).Update);
        runtime.Loop.On(FramePhase.Layout, UpdateLayout);
        if (runtime.Graphics.IsHeadless)
            return;

        _painter = new CanvasPainter(runtime, this);
        _painter.JoinFrames();
    }

    /// <summary>In pixels.</summary>
    public Vector2 ScreenSize => Vector2.Max(_runtime.Graphics.ScreenSize, Vector2.One);

    public ILoadingPicture? LoadingPicture { get; set; }

    /// <summary>The enabled canvases, from the back to the front.</summary>
    internal ReadOnlySpan<Canvas> Canvases => CollectionsMarshal.AsSpan(_canvases);

    internal Font Font =>
        _font ??= new Font(Font.DefaultFamily, text => _runtime.Log.Warning(text, nameof(Graphics.Text.Font)));

    internal TextLayout TextLayout => field ??= new TextLayout(Font);

    /// <summary>
    /// For a picture that no <see cref="Image"/> has yet, but one will. It is painted in the dark, as the scene begins,
    /// where it would otherwise hold up the frame that shows it.
    /// </summary>
    public void PaintAhead(Sprite sprite) => _painter?.Expect(sprite);

    /// <summary>Lays every canvas out now, for code that needs the sizes before the end of the frame.</summary>
    public void UpdateLayout()
    {
        foreach (var canvas in Canvases)
            canvas.UpdateLayout();
    }

    /// <summary>For a host, in the middle of a load. False without a picture.</summary>
    public bool DrawLoadingPicture()
    {
        if (LoadingPicture is not { Canvas: { IsDestroyed: false } canvas } picture || _painter is null)
            return false;

        picture.Move();
        _painter.DrawAlone(canvas);
        return true;
    }

    public void Dispose() => _font?.Dispose();

    internal void Add(Canvas canvas)
    {
        // Ties go by age, so that switching a canvas off and on does not bring it to the front.
        var index = _canvases.Count;
        while (
            index > 0
            && (_canvases[index - 1].Order, _canvases[index - 1].InstanceId).CompareTo(
                (canvas.Order, canvas.InstanceId)
            ) > 0
        )
            index--;
        _canvases.Insert(index, canvas);
    }

    internal void Remove(Canvas canvas) => _canvases.Remove(canvas);

    internal int NextVirtualPointerId() => --_lastVirtualId;
}
