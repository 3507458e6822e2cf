using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Application.Physics;

/// <summary>Moves the centre of mass of its object's body to a marker among its children.</summary>
public sealed class CenterOfMassSetter : Behaviour
{
    internal Transform? _centerOfMass;

    public void SetCenterOfMassPosition()
    {
        if (_centerOfMass is null)
            return;

        foreach (var body in GetAll<PhysicsBody>())
            body.CentreOfMass = _centerOfMass.LocalPosition * Transform.LocalScale;
    }

    protected override void OnWake() => SetCenterOfMassPosition();
}
