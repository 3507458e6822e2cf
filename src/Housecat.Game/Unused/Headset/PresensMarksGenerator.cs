using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Unused.Headset;

/// <summary>Names a paw and the print that it would leave.</summary>
public sealed class PresensMarksGenerator : Component
{
    public SurfaceDetector? SurfaceDetector;
    public PawStatePoser? PawStatePoser;
}
