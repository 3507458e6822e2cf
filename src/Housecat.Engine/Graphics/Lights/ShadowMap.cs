using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Lights;

/// <summary>
/// A blurred picture of the casters round the camera, seen from the light. It is kept from frame to frame and only
/// redrawn where something changed; what keeps still has a layer of its own, so a passing ball doesn't redraw the room.
/// <para>
/// The light's view is one endless sheet of texels, of which a square window round the camera is kept. Sheet and textures
/// are joined edge to edge (a texel lies at its place modulo their size), so as the window moves along, what it already
/// holds stays where it is, and only the strip that it comes to is drawn.
/// </para>
/// </summary>
internal sealed partial class ShadowMap(GraphicsSystem graphics)
{
    /// <summary>How far the camera may stray from the window's middle, as a share of the shadows' reach.</summary>
    private const float Slack = 0.1f;

    /// <summary>The same for a camera that hasn't walked there but is somewhere else altogether.</summary>
    private const float Jump = 0.5f;

    /// <summary>Metres along the light that the map tells apart, as a multiple of the reach.</summary>
    private const float DepthPerReach = 8;

    /// <summary>How far along the light the camera may go from where the map was begun, as a share of that.</summary>
    private const float DepthSlack = 0.2f;

    /// <summary>Metres. Beyond it, a map of the usual size would be too coarse for the shadow of a cake.</summary>
    private const float WideReach = 10;

    private const int LargestSize = 2048;

    private static readonly ShaderProperty MapProperty = "shadowMap";
    private static readonly ShaderProperty MatrixProperty = "worldToShadow";
    private static readonly ShaderProperty SettingsProperty = "shadowSettings";

    private Layers? _layers;
    private (Vector3 Direction, float Reach)? _setUp;
    private Vector3 _eye;
    private bool _hasJumped;
    private bool _isUnderSky;
    private int _frame;
    private Matrix4x4 _worldToTexels;

    /// <summary>Sees the texels from 0 to the map's size.</summary>
    private CameraView _view;

    /// <summary>The texels that the map holds.</summary>
    private Rect _window;

    /// <summary>The textures' contents were lost.</summary>
    public void Invalidate() => _setUp = null;

    /// <summary>
    /// Before the scene is drawn. Only a map that is of no use to the camera is drawn at once: otherwise the device
    /// would have to finish it before it can go on with the scene.
    /// </summary>
    /// <returns>Whether it was drawn, and so is fresh enough for the next picture, too.</returns>
    public bool Prepare(Camera camera, Lighting lighting)
    {
        if (lighting.ShadowStrength > 0 && !MustStartAnew(camera.Transform.Position, lighting))
            return false;

        Update(camera, lighting);
        return true;
    }

    /// <summary>
    /// After the scene is drawn, for the next picture: nobody sees that a soft shadow is a picture late.
    /// </summary>
    public void Update(Camera camera, Lighting lighting)
    {
        if (lighting.ShadowStrength <= 0)
        {
            graphics.Globals.SetVector(SettingsProperty, new Vector4(0, 0, 1, 0));
            return;
        }

        _frame++;
        _eye = camera.Transform.Position;
        var size = SizeFor(lighting);
        var texel = SideOf(lighting) / size;
        _hasJumped = HasJumped(_eye, lighting);
        var isFresh = MustStartAnew(_eye, lighting);
        if (isFresh)
            StartAt(_eye, lighting, size);
        else
            Follow(Vector3.Transform(_eye, _worldToTexels).AsVector2(), lighting.ShadowReach * Slack / texel);

        FindChanges(camera.CullingMask & ~camera.OverlayLayers, lighting.CeilingOver(_eye.Y), isFresh);
        Redraw(_layers!);

        graphics.Globals.SetTexture(MapProperty, _layers!.Final);
        graphics.Globals.SetMatrix(MatrixProperty, _worldToTexels * Matrix4x4.CreateScale(1f / size, 1f / size, 1));
        graphics.Globals.SetVector(
            SettingsProperty,
            new Vector4(lighting.ShadowStrength, lighting.ShadowReach * DepthPerReach, 1 / lighting.ShadowReach, texel)
        );
    }

    private static float SideOf(Lighting lighting) => 2 * lighting.ShadowReach * (1 + Slack);

    private bool HasJumped(Vector3 eye, Lighting lighting)
    {
        var distance = (Vector3.Transform(eye, _worldToTexels).AsVector2() - _window.Centre).Length();
        return distance * SideOf(lighting) / SizeFor(lighting) > lighting.ShadowReach * Jump;
    }

    private bool MustStartAnew(Vector3 eye, Lighting lighting) =>
        _layers?.Size != SizeFor(lighting)
        || _setUp != (lighting.Direction, lighting.ShadowReach)
        || HasJumped(eye, lighting)
        || MathF.Abs(Vector3.Transform(eye, _worldToTexels).Z - 0.5f) > DepthSlack;

    private int SizeFor(Lighting lighting)
    {
        var size = graphics.Quality.ShadowMapSize;
        return lighting.ShadowReach > WideReach ? Math.Max(size, Math.Min(size * 2, LargestSize)) : size;
    }

    private void StartAt(Vector3 eye, Lighting lighting, int size)
    {
        if (_layers?.Size != size)
        {
            _layers?.Dispose();
            _layers = new Layers(size);
            (_settled.Texture, _blur.Texture) = (_layers.Settled, _layers.Sharp);
        }

        // Whole texels, so that a shadow looks the same whenever the map is begun.
        var (side, halfDepth) = (SideOf(lighting), lighting.ShadowReach * DepthPerReach / 2);
        var rotation = Quaternion.LookRotation(lighting.Direction, Vector3.UnitZ);
        var texel = side / size;
        var centre = rotation * (Vector3.Round(Quaternion.Conjugate(rotation) * eye / texel) * texel);
        _setUp = (lighting.Direction, lighting.ShadowReach);
        _view = CameraView.Orthographic(centre, rotation, new Vector2(side), -halfDepth, halfDepth);
        _worldToTexels =
            _view.WorldToClip
            * Matrix4x4.CreateScale(size / 2f, size / 2f, -0.5f)
            * Matrix4x4.CreateTranslation(size / 2f, size / 2f, 0.5f);
        _window = new Rect(0, 0, size, size);
        _changes.Areas.Clear();
        _settledChanges.Areas.Clear();
        _changes.Add(_window);
        _settledChanges.Add(_window);
    }

    /// <summary>One way at a time, since the two strips together would be a corner round the whole window.</summary>
    /// <param name="eye">Texels.</param>
    /// <param name="slack">Texels.</param>
    private void Follow(Vector2 eye, float slack)
    {
        var move = Vector2.Round(eye - _window.Centre);
        if (MathF.Abs(move.X) > slack)
            MoveWindow(move with { Y = 0 });
        else if (MathF.Abs(move.Y) > slack)
            MoveWindow(move with { X = 0 });
    }

    private void MoveWindow(Vector2 move)
    {
        var before = _window;
        _window = new Rect(before.Position + move, before.Size);
        var strip = Rect.FromMinMax(
            new Vector2(move.X > 0 ? before.XMax : _window.X, move.Y > 0 ? before.YMax : _window.Y),
            new Vector2(move.X < 0 ? before.X : _window.XMax, move.Y < 0 ? before.Y : _window.YMax)
        );
        ClearSettled(strip);

        // What lies beside it was blurred with what the texture held there before.
        var margin = new Vector2(Margin);
        strip = Rect.FromMinMax(strip.Min - margin, strip.Max + margin).Intersection(_window);
        _changes.Add(strip);

        foreach (var renderer in graphics.Drawables)
        {
            ref var footprint = ref renderer.Shadow;
            if (!footprint.IsDrawn)
                continue;
            if (!footprint.Area.Overlaps(_window))
                footprint = default;
            else if (footprint.IsSettled && footprint.Area.Overlaps(strip))
                footprint.Missing = DirtyAreas.Joined(footprint.Missing, footprint.Area.Intersection(strip));
        }
    }
}
