/*
 * Draws one delay for each object on waking, and after Activate checks in each frame which delays
 * have passed. The checks end by themselves once no object is left waiting.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Spare;

/// <summary>Once activated, switches each of its objects off after a random time of its own.</summary>
public sealed class PartDissolver : Behaviour
{
    internal SceneObject[] gameObjects = [];

    /// <summary>Seconds.</summary>
    internal float MinDissolveTime = 3f;

    /// <summary>Seconds.</summary>
    internal float MaxDissolveTime = 6f;

    /// <summary>
    /// Matches gameObjects index for index, so that array must not grow after waking.
    /// </summary>
    private float[] dissolveTimes = [];
    private bool _isActivated;
    private float _activationTime;

    public void Activate() => (_isActivated, _activationTime) = (true, Time.Now);

    protected override void OnWake() =>
        dissolveTimes = [.. gameObjects.Select(_ => Random.Range(MinDissolveTime, MaxDissolveTime))];

    protected override void OnFrame()
    {
        if (!_isActivated)
            return;

        // Assumes that the work is done until a waiting object sets the flag again. With delays of
        // 3 and 5 seconds, the frame at 4 switches the first object off and carries on.
        _isActivated = false;
        for (var i = 0; i < gameObjects.Length; i++)
            if (Time.Now > _activationTime + dissolveTimes[i])
                gameObjects[i].SetActive(false);
            else
                _isActivated = true;
    }
}
