/*
 * Holds the paws that touch or grab a SurfaceMarker; it is a struct, so filling or emptying a copy
 * leaves the marker's own slots as they were.
 */
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.World.Surfaces;

/// <summary>Room for two paws. A third replaces the second.</summary>
internal struct PawSlots
{
    public SurfaceDetector? First { get; private set; }

    public SurfaceDetector? Second { get; private set; }

    public readonly bool IsFilled => First is not null || Second is not null;

    public void Fill(SurfaceDetector sensor)
    {
        if (First is null)
            First = sensor;
        else
            Second = sensor;
    }

    public void Empty(SurfaceDetector sensor)
    {
        // The second paw doesn't move up, so Second may be filled while First is empty.
        if (First == sensor)
            First = null;
        else if (Second == sensor)
            Second = null;
    }
}
