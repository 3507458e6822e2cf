using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Unused.Spare;

/// <summary>A bar that fills, and tightens, with the force that it is given.</summary>
public sealed class UIForceBar : Behaviour
{
    internal Image barImage;

    /// <summary>Force units a second.</summary>
    internal float targetReachStep = 20f;

    /// <summary>Its scale at full force.</summary>
    internal float targetScale = 0.8f;

    private float _currentForce;
    private float _targetForce;

    /// <param name="targetForce">0 to 1.</param>
    public void UpdateBar(float targetForce) => _targetForce = targetForce;

    protected override void OnWake() => barImage.FillAmount = _currentForce;

    protected override void OnFrame()
    {
        _currentForce = Scalar.MoveTowards(_currentForce, _targetForce, targetReachStep * Time.DeltaTime);
        Transform.LocalScale = new Vector3(Scalar.Lerp(1f, targetScale, _currentForce));
        barImage.FillAmount = _currentForce;
    }
}
