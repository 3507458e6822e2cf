/*
 * Hooks four frame phases when constructed and from then on runs the registered pose sources and
 * solvers out of them. The Animation phase undoes the corrections, ticks sources and runs the
 * WithClips solvers; the InverseKinematics phase runs Feet to Head; the Ragdolls phase runs
 * Ragdoll to Attachments and closes the corrections. Sources that follow physics tick in
 * StepTweens instead. An exception is logged against its source or solver, and the pass goes on
 * with the next.
 */
using Housecat.Engine.Animation.Playback;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Logging;
using Housecat.Engine.Timing;

namespace Housecat.Engine.Animation;

/// <summary>Poses every figure in its turn: clips first, then the solvers that correct them.</summary>
internal sealed class AnimationSystem
{
    private readonly Log _log;
    private readonly List<PoseSource> _sourcesInTurn = [];
    private readonly List<PoseSolver> _solversInTurn = [];
    private readonly List<PoseSolver> _solvers = [];

    public AnimationSystem(Runtime runtime)
    {
        _log = runtime.Log;
        runtime.Loop.On(FramePhase.StepTweens, () => Animate(inPhysicsStep: true));
        runtime.Loop.On(FramePhase.Animation, BeginPoses);
        runtime.Loop.On(FramePhase.InverseKinematics, () => Solve(SolverStage.Feet, SolverStage.Head));
        runtime.Loop.On(FramePhase.Ragdolls, FinishPoses);
    }

    public List<PoseSource> Sources { get; } = [];
    public PoseCorrections Corrections { get; } = new();

    public void Add(PoseSolver solver)
    {
        var index = _solvers.Count;
        // Walks back past later stages only, so solvers of one stage run in the order they were
        // added: with stages 1, 3, 3, 4, a new 3 goes in at index 3.
        while (index > 0 && _solvers[index - 1].Stage > solver.Stage)
            index--;
        _solvers.Insert(index, solver);
    }

    public void Remove(PoseSolver solver) => _solvers.Remove(solver);

    private void BeginPoses()
    {
        Corrections.Undo();
        Animate(inPhysicsStep: false);
        Solve(SolverStage.WithClips, SolverStage.WithClips);
    }

    private void FinishPoses()
    {
        Solve(SolverStage.Ragdoll, SolverStage.Attachments);
        Corrections.Close();
    }

    // Both loops go over a copy, because a clip's event may enable or destroy anything.
    private void Animate(bool inPhysicsStep)
    {
        _sourcesInTurn.AddRange(Sources);
        foreach (var source in _sourcesInTurn)
        {
            try
            {
                // Checked at the source's own turn, so one that an earlier source has just
                // disabled is skipped. Comparing the two booleans lets each source tick in just
                // one of the two kinds of pass.
                if (source.IsActiveAndEnabled && (source.UpdateMode == AnimationUpdate.PhysicsStep) == inPhysicsStep)
                    source.Tick();
            }
            catch (Exception exception)
            {
                _log.Exception(exception, source);
            }
        }
        _sourcesInTurn.Clear();
    }

    private void Solve(SolverStage first, SolverStage last)
    {
        _solversInTurn.AddRange(_solvers);
        foreach (var solver in _solversInTurn)
        {
            try
            {
                // Both ends count, so passing the same stage twice runs that stage alone.
                if (solver.Stage >= first && solver.Stage <= last && solver.IsActiveAndEnabled)
                    solver.Run();
            }
            catch (Exception exception)
            {
                _log.Exception(exception, solver);
            }
        }
        _solversInTurn.Clear();
    }
}
