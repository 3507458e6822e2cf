using Housecat.Engine.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.CatHoles;

/// <summary>A pad that sends the cat to sleep, and to another scene, when a paw rests on it.</summary>
public sealed class FallAsleepPaw : HoldAction
{
    internal SceneType _sceneForLoading;

    public event Action? OnAsleep;

    protected override void OnWake()
    {
        base.OnWake();
        _touchPanel = Require<TouchPanel>();
    }

    protected override void OnHeld()
    {
        OnAsleep?.Invoke();
        Require<Collider>().Enabled = false;
        Scene.Require<SceneController>().FadeToLoadScene(_sceneForLoading);
    }
}
