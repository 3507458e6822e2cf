using Housecat.Engine.Physics.Contacts;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Physics;

/// <summary>One step of a touch, seen from <see cref="OwnCollider"/>. A plain value, safe to keep.</summary>
public readonly struct Collision
{
    private readonly ContactPoints _points;

    internal Collision(Collider own, Collider other, Vector3 relativeVelocity, Vector3 impulse, in ContactPoints points)
    {
        (OwnCollider, OwnBody, Collider, Body) = (own, own.Owner, other, other.Owner);
        (RelativeVelocity, Impulse, _points) = (relativeVelocity, impulse, points);
    }

    public Collider OwnCollider { get; private init; }

    /// <summary>The other collider.</summary>
    public Collider Collider { get; private init; }

    /// <summary>The other body; none for scenery.</summary>
    public PhysicsBody? Body { get; private init; }

    public Rigidbody? Rigidbody => Body as Rigidbody;

    /// <summary>The other body's object, or the other collider's if it has no body.</summary>
    public SceneObject SceneObject => Body?.SceneObject ?? Collider.SceneObject;

    public Transform Transform => SceneObject.Transform;

    /// <summary>The other side's velocity less ours, just before they met.</summary>
    public Vector3 RelativeVelocity { get; private init; }

    /// <summary>What our side received along the normal during the step, in newton seconds.</summary>
    public Vector3 Impulse { get; private init; }

    /// <summary>The first contact's.</summary>
    public Vector3 Point => GetContact(0).Point;

    /// <summary>The first contact's.</summary>
    public Vector3 Normal => GetContact(0).Normal;

    internal Collision Reversed =>
        this with
        {
            OwnCollider = Collider,
            OwnBody = Body,
            Collider = OwnCollider,
            Body = OwnBody,
            RelativeVelocity = -RelativeVelocity,
            Impulse = -Impulse,
            IsReversed = !IsReversed,
        };

    private PhysicsBody? OwnBody { get; init; }

    private bool IsReversed { get; init; }

    public ContactPoint GetContact(int index) =>
        IsReversed ? new(_points[index].Point, -_points[index].Normal) : _points[index];
}
