using Housecat.Engine.Scenes;

namespace Housecat.Game.World.Animations;

/// <summary>
/// Hands out a fixed set of things in turn: it never runs empty, so the one it gives may still be in use.
/// </summary>
public abstract class RingPool<T> : Behaviour
    where T : Component
{
    private int _next;

    protected abstract T[] Items { get; }

    protected T Take()
    {
        var item = Items[_next];
        _next = (_next + 1) % Items.Length;
        item.Transform.SetParent(Transform);
        item.SceneObject.SetActive(true);
        return item;
    }

    protected void PutBack(T item)
    {
        item.Transform.SetParent(Transform);
        item.SceneObject.SetActive(false);
    }

    protected override void OnStart()
    {
        foreach (var item in Items)
            item.SceneObject.SetActive(false);
    }
}
