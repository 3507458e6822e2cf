using Housecat.Engine.Scenes;

namespace Housecat.Game.Application.Services;

public enum HeadsetModel
{
    HeadsetBasic = 0,
    HeadsetPro = 1,
    HeadsetLatest = 2,
}

/// <summary>Without a headset, the game renders as it would for the best one.</summary>
public sealed class HeadsetModelService : Component, IGlobalInitializable
{
    [Uncalled]
    public HeadsetModel HeadsetModel { get; private set; }

    public void OnInitialize() => HeadsetModel = GetHeadsetModel();

    public HeadsetModel GetHeadsetModel() => HeadsetModel.HeadsetLatest;
}
