/*
 * Builds the benchmark's scene directly on Jitter2, multiplying the lengths it is given by ten on
 * the way in. A prop's number is its index in the list, which AddHinge and Toss rely on, so props
 * must not be removed or reordered. Step divides a sixtieth of a second into four world steps and
 * chooses before each one which bodies get continuous collision detection. The world calls back
 * into Filter, which reads the tags that AddHinge leaves.
 */
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;
using Jitter2.LinearMath;

namespace Housecat.Dev.Benchmarks;

/// <summary>
/// The library alone, with its own shapes and hinges, at the engine's scale, step and solver settings.
/// </summary>
internal sealed class BareRoom : IPhysicsRoom, IBroadPhaseFilter
{
    private const float UnitsPerMetre = 10f;
    private const int Substeps = 4;
    private const float LookAheadSpeed = 1f * UnitsPerMetre;

    private readonly World _world;
    private readonly List<RigidBody> _props = [];
    /// <summary>
    /// Half the diagonal of the prop added last, in scaled units: about 0.87 for a 0.1 m cube. One
    /// value serves all bodies, so it fits only while the props share a size.
    /// </summary>
    private float _reach;

    public BareRoom() =>
        _world = new()
        {
            Gravity = new(0f, -9.81f * UnitsPerMetre, 0f),
            SolveMode = SolveMode.Deterministic,
            SolverIterations = (8, 2),
            BroadPhaseFilter = this,
        };

    public int AwakeCount => _props.Count(prop => prop.IsActive);

    public void AddScenery(Vector3 centre, Vector3 size) => AddBox(centre, size).MotionType = MotionType.Static;

    public int AddProp(Vector3 centre, Vector3 size, float mass)
    {
        var prop = AddBox(centre, size);
        prop.SetMassInertia(mass);
        // Divided among the 240 world steps in a second, which makes about 0.0002 for each.
        prop.Damping = (0f, 0.05f / (60f * Substeps));
        prop.DeactivationThreshold = (0.75f, 0.03f * UnitsPerMetre);
        prop.DeactivationTime = TimeSpan.FromSeconds(0.5);
        _reach = size.Length() * 0.5f * UnitsPerMetre;
        _props.Add(prop);
        return _props.Count - 1;
    }

    public void AddHinge(int first, int second, Vector3 anchor)
    {
        _ = new HingeJoint(_world, _props[first], _props[second], anchor * UnitsPerMetre, JVector.UnitX);
        // A tag holds one partner, so a prop may be the first of only one hinge; a chain works if
        // each prop names its predecessor.
        _props[first].Tag = _props[second];
    }

    /// <summary>
    /// Spin is an angle per second and has no length in it, so it isn't scaled.
    /// </summary>
    public void Toss(int prop, Vector3 velocity, Vector3 spin) =>
        (_props[prop].Velocity, _props[prop].AngularVelocity) = (velocity * UnitsPerMetre, spin);

    public void Step()
    {
        for (var i = 0; i < Substeps; i++)
        {
            // Spin times reach bounds how fast a corner moves. Detection comes on above 10 units a
            // second and goes off again at 9 or below, so a body near the limit doesn't flicker
            // between the two.
            foreach (var body in _world.RigidBodies.Active)
                body.EnableCcd =
                    body.Velocity.Length() + body.AngularVelocity.Length() * _reach
                    > (body.EnableCcd ? LookAheadSpeed * 0.9f : LookAheadSpeed);
            _world.Step(1f / (60f * Substeps), multiThread: false);
        }
    }

    /// <summary>Hinged props do not collide, as in the engine.</summary>
    public bool Filter(IDynamicTreeProxy first, IDynamicTreeProxy second)
    {
        var (a, b) = (((RigidBodyShape)first).RigidBody, ((RigidBodyShape)second).RigidBody);
        // Looks both ways, as only one of the pair carries the tag and it may come as either
        // argument.
        return a.Tag != b && b.Tag != a;
    }

    public void Dispose() => _world.Dispose();

    private RigidBody AddBox(Vector3 centre, Vector3 size)
    {
        var body = _world.CreateRigidBody();
        body.Position = centre * UnitsPerMetre;
        body.Friction = 0.6f;
        body.AddShape(new BoxShape(size * UnitsPerMetre));
        return body;
    }
}
