/*
 * Sets the render scale on wake and resets it on destroy, for one headset model only; Construct
 * must come first, since Scale reads the service.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Services;

namespace Housecat.Game.Unused.Headset;

/// <summary>Draws its scene at a lower resolution on the weakest headset.</summary>
public sealed class RenderingScaler : Component
{
    internal float targetScale = 0.85f;

    private HeadsetModelService _headsetModelService;

    public void Construct(HeadsetModelService headsetModelService) => _headsetModelService = headsetModelService;

    protected override void OnWake() => Scale(targetScale);

    /// <summary>
    /// The scale is a global setting that would otherwise outlast this object.
    /// </summary>
    protected override void OnDestroy() => Scale(1f);

    private void Scale(float scale)
    {
        if (_headsetModelService.HeadsetModel == HeadsetModel.HeadsetBasic)
            Graphics.RenderScale = scale;
    }
}
