using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Shows a container, if any of its items is still there, and lets them fall into it.</summary>
public sealed class PaidBoxActivity : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float Delay = 1f;

    internal SceneObject box;
    internal SceneObject[] items = [];

    protected override void OnStart() => After(Delay, Show);

    private void Show()
    {
        if (!items.Any(item => item.IsActiveSelf))
            return;

        box.SetActive(true);
        foreach (var item in items)
            item.Get<Rigidbody>()?.IsKinematic = false;
    }
}
