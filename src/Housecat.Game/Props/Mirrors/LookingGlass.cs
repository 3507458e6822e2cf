using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Pipeline;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Mirrors;

/// <summary>
/// A flat mirror that really shows what is before it, and the cat. While it is in sight the scene is drawn a second
/// time, but only what the visible part of the glass shows. From afar it keeps its last picture.
/// </summary>
public sealed class LookingGlass : Behaviour
{
    // Pixels at most.
    private const int Width = 1280;
    private const int Height = 800;

    /// <summary>Metres before the glass, where the room begins. Its frame is nearer.</summary>
    private const float Rim = 0.04f;

    /// <summary>Where afar begins, as a multiple of the glass's longer side.</summary>
    private const float Far = 5;

    /// <summary>Until the eye first comes near.</summary>
    private static readonly Colour Unseen = new(0.84f, 0.87f, 0.88f);

    private static readonly Rect Picture = new(-1, -1, 2, 2);
    private static readonly ShaderProperty Reflection = "_Reflection";
    private static readonly ShaderProperty Share = "_Share";

    /// <summary>Metres, from edge to edge. The glass lies round its origin and faces backwards.</summary>
    internal Vector2 _size;

    private readonly Vector3[] _corners = new Vector3[4];
    private MeshRenderer _renderer;
    private RenderTexture? _picture;
    private CatInMirrors? _cat;
    private ReflectionPass _pass;

    protected override void OnStart()
    {
        (_renderer, _cat) = (Get<MeshRenderer>()!, Scene.Find<CatInMirrors>());
        for (var i = 0; i < _corners.Length; i++)
            _corners[i] = Transform.TransformPoint(new(_size * new Vector2(i % 2 - 0.5f, i / 2 - 0.5f), 0));
        if (Graphics.IsHeadless)
            return;

        _picture = new RenderTexture(Width, Height) { HasDepth = true };
        Graphics.Commands.Clear(_picture, Unseen);
        _renderer.Properties.SetTexture(ShaderProperties.BaseMap, _picture);
        _pass = new ReflectionPass(this);
        Graphics.AddingPasses += Reflect;
    }

    protected override void OnDestroy()
    {
        Graphics.AddingPasses -= Reflect;
        _picture?.Dispose();
    }

    private void Reflect(PassQueue passes, in RenderingData data)
    {
        if (
            data.IsShown
            && data.Camera.Target is null
            && DistanceTo(data.View.Position) < Far
            && IsAmong(data.Visible.Opaque)
        )
            passes.Enqueue(_pass);
    }

    /// <summary>As a multiple of its longer side.</summary>
    private float DistanceTo(Vector3 eye) => Vector3.Distance(eye, Transform.Position) / MathF.Max(_size.X, _size.Y);

    private bool IsAmong(ReadOnlySpan<DrawItem> items)
    {
        foreach (ref readonly var item in items)
        {
            if (item.Renderer == _renderer)
                return true;
        }
        return false;
    }

    private void Draw(CommandBuffer commands, in RenderingData data)
    {
        var window = WindowIn(data.View);

        // Farther off it may be the picture that is kept, which has to cover the whole glass.
        if (DistanceTo(data.View.Position) < Far / 2)
            window = window.Intersection(Picture);
        if (window.Width <= 0 || window.Height <= 0)
            return;

        var screen = commands.Target is { } scene
            ? new Vector2(scene.PictureWidth, scene.PictureHeight)
            : Graphics.ScreenSize;
        var pixels = Vector2.Clamp(Vector2.Round(window.Size / 2 * screen), Vector2.One, new(Width, Height));
        _picture!.ResizePicture((int)pixels.X, (int)pixels.Y);
        var view = BehindGlass(data.View, window);
        _renderer.Properties.SetMatrix(Reflection, view.WorldToClip);
        _renderer.Properties.SetVector(Share, new Vector4(pixels / new Vector2(Width, Height), 0, 0));

        commands.SetTarget(_picture);
        commands.Clear(data.Camera.Background);
        _cat?.Appear();
        try
        {
            commands.DrawScene(view, data.Camera.CullingMask);
        }
        finally
        {
            _cat?.Disappear();
        }
    }

    /// <summary>The part of the picture that the glass takes up, perhaps beyond its edges too.</summary>
    private Rect WindowIn(in CameraView view)
    {
        const float Nearest = 0.01f;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in _corners)
        {
            var clip = Vector4.Transform(corner, view.WorldToClip);
            if (clip.W < Nearest)
                return Picture;
            var point = new Vector2(clip.X, clip.Y) / clip.W;
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }
        return Rect.FromMinMax(min, max);
    }

    /// <summary>
    /// What the eye sees in the glass, but from the eye's own reflection, which looks out through the glass as through
    /// a window. Left and right are exchanged once more, so that surfaces keep facing the right way.
    /// </summary>
    private CameraView BehindGlass(in CameraView eye, in Rect window)
    {
        var room = -Transform.Forward;
        var glass = new Plane(room, -Vector3.Dot(room, Transform.Position));
        var worldToView = Matrix4x4.CreateReflection(glass) * eye.WorldToView * Matrix4x4.CreateScale(-1, 1, 1);
        var crop =
            Matrix4x4.CreateTranslation(window.Centre.X, -window.Centre.Y, 0)
            * Matrix4x4.CreateScale(2 / window.Width, 2 / window.Height, 1);
        var projection = StartingAt(glass with { D = glass.D - Rim }, worldToView, eye.Projection) * crop;

        // It counts as standing in the room, or it would see the whole house from outside.
        return new CameraView(NearestTo(eye.Position) + room * Rim, worldToView, projection, eye.Near, eye.Far);
    }

    private Vector3 NearestTo(Vector3 eye)
    {
        var place = Transform.InverseTransformPoint(eye);
        return Transform.TransformPoint(Vector3.Clamp(place, new(-_size / 2, 0), new(_size / 2, 0)));
    }

    /// <summary>Turns the near plane of a lens into that of the world, which hides all that is behind it.</summary>
    private static Matrix4x4 StartingAt(Plane near, in Matrix4x4 worldToView, Matrix4x4 lens)
    {
        var seen = Plane.Transform(near, worldToView);
        var plane = new Vector4(seen.Normal, seen.D);
        var farCorner = new Vector4(
            MathF.Sign(plane.X) / lens.M11,
            MathF.Sign(plane.Y) / lens.M22,
            1,
            (1 - lens.M33) / lens.M43
        );
        var depth = plane * (2 / Vector4.Dot(plane, farCorner)) - Vector4.UnitZ;
        (lens.M13, lens.M23, lens.M33, lens.M43) = (depth.X, depth.Y, depth.Z, depth.W);
        return lens;
    }

    private sealed class ReflectionPass(LookingGlass glass) : RenderPass(PassEvents.AfterShadows)
    {
        public override bool RunsUnseen => false;

        public override void Execute(CommandBuffer commands, in RenderingData data) => glass.Draw(commands, data);
    }
}
