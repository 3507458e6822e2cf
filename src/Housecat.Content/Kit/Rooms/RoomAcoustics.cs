using Housecat.Engine.Audio;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Kit.Rooms;

/// <summary>How long and how loudly a room answers, from its size and what it is made of.</summary>
internal static class RoomAcoustics
{
    private const float LoudestEcho = 0.5f;

    public static Echo EchoOf(Room room)
    {
        if (room.Style.Ceiling is null)
            return default;

        // How much of a sound is lost at each bounce, the furniture that goes with such a floor included.
        var (loss, muffledAbove) = room.Style.Underfoot switch
        {
            SurfaceMaterial.Metal => (0.05f, 9000),
            SurfaceMaterial.Stone or SurfaceMaterial.Glass => (0.14f, 7500),
            SurfaceMaterial.Wood => (0.25f, 4500),
            _ => (0.35f, 3000),
        };
        var volume = room.Width * room.Depth * room.Height;
        var surface = 2 * (room.Width * room.Depth + (room.Width + room.Depth) * room.Height);
        var absorption = surface * loss;

        // Sabine's formula.
        return new Echo(
            0.161f * volume / absorption,
            MathF.Min(LoudestEcho, 1.6f / MathF.Sqrt(absorption)),
            muffledAbove
        );
    }
}
