/*
 * Turns each collision this object enters into OnBallTouchNet, whatever the other body is.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Household.Hoops;

public sealed class NetTouchBallChecker : Behaviour
{
    public event Action? OnBallTouchNet;

    protected override void OnCollisionEnter(Collision collision) => OnBallTouchNet?.Invoke();
}
