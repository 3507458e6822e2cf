using Housecat.Engine.Graphics.Devices;
using Housecat.Engine.Graphics.Textures;

namespace Housecat.Testing;

/// <summary>A device that the pipeline takes for a real one, and that only lists what it is asked to draw.</summary>
public sealed class RecordingDevice : HeadlessDevice
{
    public override DeviceKind Kind => DeviceKind.Software;

    /// <summary>Everything since it was last cleared, shadows and blits included.</summary>
    public List<(DrawCall Call, RenderTexture? Target)> Draws { get; } = [];

    public IEnumerable<string> MaterialNames => Draws.Select(draw => draw.Call.Material.Name);

    /// <summary>What is only rehearsed has no size.</summary>
    public override void Draw(in DrawCall call)
    {
        if (call.Geometry.Matrix != Matrix4x4.CreateScale(0))
            Draws.Add((call, Target));
    }
}
