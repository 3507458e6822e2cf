using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Jitter2;
using Jitter2.Dynamics.Constraints;

namespace Housecat.Engine.Physics.Constraints;

/// <summary>
/// Lets the library call a <see cref="JointSolver"/>, whose rows are too large for the library's own memory.
/// </summary>
internal sealed unsafe class JointConstraint : Constraint<JointConstraint.Slot>
{
    /// <summary>In bytes, behind the library's own header.</summary>
    internal const int SolverOffset = 64;

    private static readonly uint Dispatch = RegisterFullConstraint(&Prepare, &Iterate);

    private GCHandle<JointSolver> _solver;

    public void Bind(JointSolver solver) => Data.Solver = _solver = new(solver);

    public void Release() => _solver.Dispose();

    public override void ResetWarmStart() => _solver.Target.ForgetImpulses();

    protected override void Create()
    {
        base.Create();
        DispatchId = Dispatch;
    }

    private static void Prepare(ref ConstraintData data, in TimeStep step) =>
        SolverOf(ref data).Prepare(step.SubstepDt);

    private static void Iterate(ref ConstraintData data, in TimeStep step) => SolverOf(ref data).Iterate();

    private static JointSolver SolverOf(ref ConstraintData data) =>
        Unsafe.As<ConstraintData, Slot>(ref data).Solver.Target;

    /// <summary>
    /// The library keeps its own header at the start, and takes anything up to 128 bytes for another kind.
    /// </summary>
    [StructLayout(LayoutKind.Explicit, Size = 256)]
    internal struct Slot
    {
        [FieldOffset(SolverOffset)]
        public GCHandle<JointSolver> Solver;
    }
}
