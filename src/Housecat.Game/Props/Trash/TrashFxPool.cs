/*
 * A ring over a fixed array: with three effects the fourth call returns the first again, even if
 * it was never given back.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Trash;

/// <summary>Hands out its objects in turn, in use or not.</summary>
public sealed class TrashFxPool : Behaviour
{
    internal SceneObject[] fxes = [];

    private int _next;

    public SceneObject GetFx()
    {
        // The array must not be empty, or this index is out of range.
        var effect = fxes[_next];
        _next = (_next + 1) % fxes.Length;
        effect.SetActive(true);
        return effect;
    }

    public void BackChainToPoolPosition(SceneObject effect)
    {
        effect.Transform.SetParent(Transform);
        effect.SetActive(false);
    }

    protected override void OnStart()
    {
        foreach (var effect in fxes)
            effect.SetActive(false);
    }
}
