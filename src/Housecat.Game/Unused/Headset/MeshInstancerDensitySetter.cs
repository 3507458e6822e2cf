using Housecat.Engine.Scenes;
using Housecat.Game.Application.Services;
using Housecat.Toolkit.Grass;

namespace Housecat.Game.Unused.Headset;

/// <summary>Chooses how thickly the lawn beside it grows, by the class of the device.</summary>
public sealed class MeshInstancerDensitySetter : Behaviour
{
    internal int lowResDensity = 5;
    internal int highResDensity = 15;

    private HeadsetModelService _headsetModelService;

    public void Construct(HeadsetModelService headsetModelService) => _headsetModelService = headsetModelService;

    protected override void OnStart() =>
        Require<MeshInstancer>()
            .SetDensity(
                _headsetModelService.HeadsetModel == HeadsetModel.HeadsetLatest ? highResDensity : lowResDensity
            );
}
