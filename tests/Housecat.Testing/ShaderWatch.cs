using Housecat.Engine.Graphics.Devices;
using Housecat.Engine.Graphics.Materials;

namespace Housecat.Testing;

/// <summary>A device that only notes which shaders a driver would have had to compile in the middle of play.</summary>
public sealed class ShaderWatch(Func<bool> isPlaying) : HeadlessDevice
{
    private readonly HashSet<ShaderVariant> _compiled = [];

    public override DeviceKind Kind => DeviceKind.Software;

    public List<string> Late { get; } = [];

    public override void Draw(in DrawCall call)
    {
        var variant = ShaderVariant.Of(call);
        if (_compiled.Add(variant) && isPlaying())
            Late.Add($"{variant} for {call.Material.Name}");
    }
}
