using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Household.Pools;

/// <summary>Hands out its prepared elements in turn, and takes the oldest again even if it is still in play.</summary>
public abstract class RingPool<T> : Behaviour
    where T : Component
{
    private int _next;

    protected abstract T[] Elements { get; }

    public void BackChainToPoolPosition(T element)
    {
        element.Transform.SetParent(Transform);
        element.SceneObject.SetActive(false);
    }

    protected T Take()
    {
        var element = Elements[_next];
        _next = (_next + 1) % Elements.Length;
        element.Transform.SetParent(Transform);
        element.SceneObject.SetActive(true);
        return element;
    }

    protected override void OnStart()
    {
        foreach (var element in Elements)
            element.SceneObject.SetActive(false);
    }
}
