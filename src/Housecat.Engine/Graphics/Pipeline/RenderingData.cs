using Housecat.Engine.Graphics.Cameras;

namespace Housecat.Engine.Graphics.Pipeline;

/// <summary>The picture being made.</summary>
/// <param name="Visible">What the camera sees, without its overlay layers; empty in a frame that isn't shown.</param>
/// <param name="Overlay">What it sees of those layers.</param>
public readonly record struct RenderingData(
    Camera Camera,
    CameraView View,
    DrawList Visible,
    DrawList Overlay,
    bool IsShown
);
