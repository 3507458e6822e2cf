using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Locks;

/// <summary>Reveals a hidden key the first time that its holder comes back after being switched off.</summary>
public sealed class CoinKeyEnabler : Behaviour
{
    public bool IsReadyForEnable;

    internal SceneObject coinKey;

    public void EnableKey()
    {
        coinKey.Transform.SetParent(null);
        coinKey.SetActive(true);
        Destroy();
    }

    protected override void OnEnable()
    {
        if (IsReadyForEnable)
            EnableKey();
    }

    protected override void OnDisable() => IsReadyForEnable = true;
}
