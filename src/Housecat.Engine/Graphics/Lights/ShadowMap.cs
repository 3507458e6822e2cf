using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Lights;

/// <summary>
/// A blurred picture of the casters round the camera, seen from the light. It is kept from frame to frame and only
/// redrawn where something changed; what keeps still has a layer of its own, so a passing ball doesn't redraw the room.
/// That layer moves along with the camera.
/// </summary>
internal sealed partial class ShadowMap(GraphicsSystem graphics)
{
    /// <summary>How far the camera may stray from the map's centre, as a share of the shadows' reach.</summary>
    private const float Slack = 0.3f;

    /// <summary>The same for a camera that hasn't walked there but is somewhere else altogether.</summary>
    private const float Jump = 0.5f;

    /// <summary>Metres along the light that the map tells apart, as a multiple of the reach.</summary>
    private const float DepthPerReach = 4;

    private static readonly ShaderProperty MapProperty = "shadowMap";
    private static readonly ShaderProperty MatrixProperty = "worldToShadow";
    private static readonly ShaderProperty SettingsProperty = "shadowSettings";

    private Layers? _layers;
    private (Vector3 Direction, float Reach)? _setUp;
    private CameraView _view;
    private Vector3 _eye;
    private bool _hasJumped;
    private Matrix4x4 _worldToTexels;

    private int Size => graphics.Quality.ShadowMapSize;

    private Rect Whole => new(0, 0, Size, Size);

    /// <summary>The textures' contents were lost.</summary>
    public void Invalidate() => _setUp = null;

    public void Update(Camera camera, Lighting lighting)
    {
        if (lighting.ShadowStrength <= 0)
        {
            graphics.Globals.SetVector(SettingsProperty, new Vector4(0, 0, 1, 0));
            return;
        }

        var eye = _eye = camera.Transform.Position;
        _hasJumped = Vector3.Distance(eye, _view.Position) > lighting.ShadowReach * Jump;
        var isFresh =
            _hasJumped || _layers?.Final.Width != Size || _setUp != (lighting.Direction, lighting.ShadowReach);
        if (isFresh)
            StartAt(eye, lighting);

        FindChanges(camera.CullingMask & ~camera.OverlayLayers, lighting.CeilingOver(eye.Y), isFresh);
        Redraw(_layers!);

        var depth = lighting.ShadowReach * DepthPerReach;
        graphics.Globals.SetTexture(MapProperty, _layers!.Final);
        graphics.Globals.SetMatrix(MatrixProperty, _worldToTexels * Matrix4x4.CreateScale(1f / Size, 1f / Size, 1));
        graphics.Globals.SetVector(
            SettingsProperty,
            new Vector4(lighting.ShadowStrength, depth, 1 / lighting.ShadowReach, SideOf(lighting) / Size)
        );
        if (Vector3.Distance(eye, _view.Position) > lighting.ShadowReach * Slack)
            Follow(eye, lighting);
    }

    private static float SideOf(Lighting lighting) => 2 * lighting.ShadowReach * (1 + Slack);

    private void StartAt(Vector3 eye, Lighting lighting)
    {
        if (_layers?.Final.Width != Size)
        {
            _layers?.Dispose();
            _layers = new Layers(Size);
            _scroll.Texture = _settled.Texture = _layers.Settled;
            graphics.WarmUp(_scroll);
        }

        CentreOn(eye, lighting);
        _changes.Add(Whole);
        _settledChanges.Add(Whole);
    }

    /// <summary>For the next frame. Drawing the whole room again would double the work of this one.</summary>
    private void Follow(Vector3 eye, Lighting lighting)
    {
        var worldToTexels = _worldToTexels;
        CentreOn(eye, lighting);
        var centre = Vector3.Transform(_view.Position, worldToTexels);
        var texels = Vector2.Round(centre.AsVector2() - new Vector2(Size / 2f));

        _scroll.SetVector(OffsetProperty, new Vector4(texels / Size, centre.Z - 0.5f, 0));
        Commands.SetTarget(_layers!.Sharp);
        Commands.DrawOverTarget(_scroll);
        Commands.Blit(_layers.Sharp, _layers.Settled);
        _changes.Add(Whole);

        foreach (var renderer in graphics.Drawables)
        {
            ref var footprint = ref renderer.Shadow;
            if (!footprint.IsDrawn)
                continue;

            var wasCutOff = footprint.Area.Intersection(Whole) != footprint.Area;
            footprint.Area = footprint.Area with { X = footprint.Area.X - texels.X, Y = footprint.Area.Y - texels.Y };
            footprint.IsCutOff |= wasCutOff && footprint.IsSettled;
            if (!footprint.Area.Overlaps(Whole))
                footprint = default;
        }
    }

    private void CentreOn(Vector3 eye, Lighting lighting)
    {
        // Moving by whole texels keeps the shadows exactly where they were.
        var side = SideOf(lighting);
        var rotation = Quaternion.LookRotation(lighting.Direction, Vector3.UnitZ);
        var texel = side / Size;
        var centre = rotation * (Vector3.Round(Quaternion.Conjugate(rotation) * eye / texel) * texel);
        var halfDepth = lighting.ShadowReach * DepthPerReach / 2;

        _setUp = (lighting.Direction, lighting.ShadowReach);
        _view = CameraView.Orthographic(centre, rotation, new Vector2(side), -halfDepth, halfDepth);
        _worldToTexels =
            _view.WorldToClip
            * Matrix4x4.CreateScale(Size / 2f, Size / 2f, -0.5f)
            * Matrix4x4.CreateTranslation(Size / 2f, Size / 2f, 0.5f);
    }
}
