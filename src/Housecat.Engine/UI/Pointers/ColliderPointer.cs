using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.UI.Pointers;

/// <summary>Tells the collider under the mouse, or under the first finger, about it.</summary>
internal sealed class ColliderPointer(Runtime runtime)
{
    private readonly List<RaycastHit> _hits = [];
    private SceneObject? _over;
    private SceneObject? _pressed;

    public void Update(Vector2? screenPoint, bool wentDown, bool isDown)
    {
        var target = screenPoint is { } point ? Pick(point) : null;
        if (target != _over)
        {
            Call(_over, static (h, _) => h.OnPointerExit());
            Call(_over = target, static (h, _) => h.OnPointerEnter());
        }

        Call(target, static (h, _) => h.OnPointerOver());
        if (wentDown)
        {
            Call(_pressed = target, static (h, _) => h.OnPointerDown());
        }
        else if (!isDown)
        {
            Call(_pressed, static (h, _) => h.OnPointerUp());
            _pressed = null;
        }
    }

    private static void Call(SceneObject? target, Action<IColliderPointerHandler, PointerEvent> call) =>
        Handlers.Call(target, default, call);

    private SceneObject? Pick(Vector2 point)
    {
        if (runtime.Graphics.MainCamera is not { } camera)
            return null;

        var ray = camera.ScreenPointToRay(point);
        runtime.Physics.RaycastAll(ray.Origin, ray.Direction, _hits, camera.Far, camera.CullingMask);

        // Rooms are full of invisible triggers, which must not hide what the player can see.
        var seen = _hits.FindIndex(static hit =>
            !hit.Collider.IsTrigger || Handlers.Has<IColliderPointerHandler>(hit.Collider.SceneObject)
        );
        var target = seen < 0 ? null : _hits[seen].Collider.SceneObject;

        // They would keep the whole scene in memory once it has made way for another.
        _hits.Clear();
        return target;
    }
}
