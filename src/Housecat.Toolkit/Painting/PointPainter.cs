using Housecat.Engine.Scenes;
using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Toolkit.Painting;

/// <summary>Paints a line through the places in the world that it is given.</summary>
public abstract class PointPainter : StrokePainter<StrokeBrush>
{
    /// <summary>Stands for the painter's own brush size.</summary>
    public const float OwnSize = -1;

    private Vector3 _lastWorldPos;

    public void Draw(SceneObject touched, Vector3 position, float dynamicBrushSize = OwnSize) =>
        Draw(touched.GetInParent<IPaintableContainer>(), position, dynamicBrushSize);

    /// <summary>Of several steps in one frame, only the last is painted.</summary>
    public void Draw(IPaintableContainer? container, Vector3 position, float dynamicBrushSize = OwnSize)
    {
        if (container?.Paintables is not { } paintables)
            return;

        KeepStrokeOn(paintables);
        var isJoined = IsDrawing && !IsTooFar(_lastWorldPos, position);
        BaseMaterial.SetFloat(BrushProperties.Size, dynamicBrushSize >= 0 ? dynamicBrushSize : brushSize);
        BaseMaterial.SetVector(BrushProperties.Position, position);
        BaseMaterial.SetVector(BrushProperties.PreviousPosition, isJoined ? _lastWorldPos : position);
        (_lastWorldPos, IsDrawing) = (position, true);
    }
}
