using Housecat.Engine.Physics.Constraints;
using Housecat.Engine.Physics.Contacts;
using Housecat.Engine.Physics.Geometry;
using Housecat.Engine.Physics.Joints;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Housecat.Engine.Physics.Stepping;

/// <summary>The solver's world and the course of one step through it.</summary>
internal sealed class Simulation : IDisposable
{
    /// <summary>Collisions are found anew in each substep; any slower and small props pass through shelves.</summary>
    private const float SubstepsPerSecond = 240f;

    private readonly List<PhysicsBody> _moved = [];
    private readonly List<JointSolver> _solvedJoints = [];
    private readonly List<IDynamicTreeProxy> _nearby = [];
    private readonly TriggerTracker _triggers;

    public Simulation(EventQueue events)
    {
        SolverLayout.Check();
        World = new World
        {
            Gravity = JVector.Zero,
            SolveMode = SolveMode.Deterministic,
            SolverIterations = (8, 2),
            // The pieces of a broken stack fly side by side. To search for when each of them touches each other one took
            // longer than all the rest of a frame.
            CcdVelocityThreshold = PhysicsBody.LookAheadSpeed,
            BroadPhaseFilter = Filter,
        };
        World.DynamicTree.Filter = CollisionFilter.CouldEverCollide;
        World.PreStep += _ => Accelerate();
        World.PreSubStep += _ => Contacts!.BeforeSolve();
        World.PostSubStep += _ => AfterSolve();
        World.IslandDeactivated += Still;
        World.ConstraintRemoved += constraint => ((JointConstraint)constraint).Release();
        Contacts = new(World, events);
        _triggers = new(this, events);
    }

    public World World { get; }

    public SceneSync Scene { get; } = new();

    public CollisionFilter Filter { get; } = new();

    public ContactTracker Contacts { get; }

    public List<Collider> Triggers { get; } = [];

    public List<Joint> Joints { get; } = [];

    /// <summary>Bodies with something queued for the next step: a force, a kinematic move or a wake-up.</summary>
    public List<PhysicsBody> Stirred { get; } = [];

    public Vector3 Gravity { get; set; } = new(0f, -9.81f * Units.PerMetre, 0f);

    public int StepNumber { get; private set; }

    public float StepSeconds { get; private set; }

    public int Substeps { get; private set; }

    public float SubstepSeconds => StepSeconds / Substeps;

    public void Step(float seconds)
    {
        Scene.FollowTransforms(forStep: true);
        StepNumber++;
        StepSeconds = seconds;
        Substeps = Math.Max(1, (int)MathF.Ceiling(seconds * SubstepsPerSecond - 0.01f));
        Filter.SubstepSeconds = SubstepSeconds;
        foreach (var body in Stirred)
            body.BeginStep();

        for (var i = 0; i < Substeps; i++)
            World.Step(SubstepSeconds, multiThread: false);

        WriteBack();
        Contacts.EndStep();
        _triggers.Update();
        for (var i = Joints.Count - 1; i >= 0; i--)
            Joints[i].BreakIfOverloaded();
    }

    public RigidBody CreateBody(Frame frame, MotionType motion, PhysicsBody? owner)
    {
        var body = World.CreateRigidBody();
        body.Tag = owner;
        body.AffectedByGravity = false;
        body.Damping = (0f, 0f);
        body.Friction = 0f;
        body.MoveTo(frame);
        body.MotionType = motion;
        return body;
    }

    /// <summary>The shapes whose bounds may reach into the box. Valid until the next call.</summary>
    public List<IDynamicTreeProxy> ShapesNear(in JBoundingBox box)
    {
        _nearby.Clear();
        World.DynamicTree.Query(_nearby, box);
        return _nearby;
    }

    /// <summary>
    /// The solver tests no pair of which both rest, so it would miss scenery that moves into a sleeper.
    /// </summary>
    public void WakeAround(Collider collider)
    {
        if (collider.IsTrigger)
            return;

        foreach (var shape in collider.Shapes)
        foreach (var near in ShapesNear(shape.WorldBoundingBox))
            if (
                near.Collider.Owner is { IsDynamic: true, IsSleeping: true } sleeper
                && !JBoundingBox.Disjoint(near.WorldBoundingBox, shape.WorldBoundingBox)
                && Filter.Collide(collider, near.Collider)
            )
                sleeper.WakeUp();
    }

    public void NoteSolved(JointSolver joint) => _solvedJoints.Add(joint);

    public void Dispose() => World.Dispose();

    private static void Still(Island island)
    {
        foreach (var body in island.Bodies)
            (body.Tag as PhysicsBody)?.StopMoving();
    }

    private void Accelerate()
    {
        foreach (var body in Stirred)
            body.ApplyForces();
        foreach (var native in World.RigidBodies.Active)
            if (native.Tag is PhysicsBody body)
            {
                body.BeginSubstep();
                NoteMoved(body);
            }
    }

    private void AfterSolve()
    {
        foreach (var joint in _solvedJoints)
            joint.Relax();
        _solvedJoints.Clear();

        // Contacts first: a body that is set back loses the points where it touched.
        Contacts.AfterSolve();
        foreach (var native in World.RigidBodies.Active)
            (native.Tag as PhysicsBody)?.EndSubstep();
    }

    private void NoteMoved(PhysicsBody body)
    {
        if (body.LastMovedStep == StepNumber)
            return;

        body.LastMovedStep = StepNumber;
        _moved.Add(body);
    }

    private void WriteBack()
    {
        foreach (var native in World.RigidBodies.Active)
            if (native.Tag is PhysicsBody body)
                NoteMoved(body);
        foreach (var body in Stirred)
            NoteMoved(body);

        _moved.Sort(PhysicsBody.OutermostFirst);
        foreach (var body in _moved)
            body.EndStep();
        _moved.Clear();
        Stirred.Clear();
    }
}
