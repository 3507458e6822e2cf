/*
 * Casts a ray each frame and adds two points when it meets a basketball. Two guards prevent double
 * counting: IsBallChecked holds until the ray is clear, and the cool-down runs for two seconds.
 * OnBallChecked fires before the label is updated.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Basketballs;

/// <summary>Counts the balls that cross a short ray under the ring.</summary>
public sealed class BasketballScoreCounter : Behaviour
{
    private const float RayLength = 0.2f;
    private const float CoolDown = 2f;
    private const int PointsPerBasket = 2;

    internal Label _scoreText;
    internal LayerMask _dynamicObjectsLayerMask;

    private float _readyAt;

    /// <summary>Carries the new score.</summary>
    public event Action<int>? OnBallChecked;

    public int Score { get; private set; }
    public bool IsBallChecked { get; private set; }
    public bool IsCounterOnCoolDown => Time.Now < _readyAt;

    protected override void OnFrame()
    {
        if (!Physics.Raycast(Transform.Position, Transform.Forward, out var hit, RayLength, _dynamicObjectsLayerMask))
        {
            IsBallChecked = false;
            return;
        }
        // A ball scored at 10 s blocks others until 12 s, and if it still lies in the ray then,
        // IsBallChecked keeps it from scoring again. An object without a marker compares as null
        // and is ignored.
        if (
            IsBallChecked
            || IsCounterOnCoolDown
            || hit.Transform.SceneObject.Get<SurfaceMarker>()?.InteractionObject != InteractionObject.BasketBall
        )
            return;
        (IsBallChecked, _readyAt) = (true, Time.Now + CoolDown);
        Score += PointsPerBasket;
        OnBallChecked?.Invoke(Score);
        _scoreText.Text = $"{Score}";
    }
}
