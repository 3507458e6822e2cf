/*
 * Keeps the chains that have reached a cube and passes their approval on. The side triggers call
 * CheckAttachedCube and CheckDetachedCube, which match the touch against this cube's own steps and
 * then follow or leave the neighbour's OnApprovedChainStateChanged. A change so runs from cube to
 * cube through ChangeApprovedChain, while a first cube listens with StartRevertApproveWave
 * instead.
 */
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.SmartCubes;

/// <summary>
/// A cube of a word or a row of colours. Approval passes from the first cube along faces that touch as they should.
/// </summary>
public sealed class SmartCube : Component
{
    public SmartCubeType CubeType;

    internal CubeChainStep[] _chainSteps = [];

    private CubeSide[] _sides = [];

    public event Action<ChainQuest>? OnChainCompleted;
    public event Action<ChainQuest, bool>? OnApprovedChainStateChanged;

    /// <summary>The chains that have reached it.</summary>
    public List<ChainQuest> ApprovedChainQuests { get; } = [];

    public void CheckAttachedCube(SmartCube otherCube, SmartCubeSide otherSide, SmartCubeSide mySide)
    {
        foreach (var step in StepsFor(otherCube, otherSide, mySide))
        {
            var follow = FollowerFor(step);
            otherCube.OnApprovedChainStateChanged += follow;
            Log.Info($"{SceneObject.Name} subscribe to {otherCube.SceneObject.Name} by {follow.Method.Name}");
            // The subscription brings only later events, so an approval that the neighbour already
            // holds is taken over here.
            if (otherCube.ApprovedChainQuests.Contains(step.ChainQuest))
                ChangeApprovedChain(step.ChainQuest, true);
        }
    }

    public void CheckDetachedCube(SmartCube otherCube, SmartCubeSide otherSide, SmartCubeSide mySide)
    {
        foreach (var step in StepsFor(otherCube, otherSide, mySide))
        {
            var follow = FollowerFor(step);
            otherCube.OnApprovedChainStateChanged -= follow;
            Log.Info($"{SceneObject.Name} unsubscribe from {otherCube.SceneObject.Name} by {follow.Method.Name}");
            // A first cube has its approval from OnWake and not from a neighbour, so losing a
            // neighbour must not withdraw it.
            if (!step.IsFirstStep)
                ChangeApprovedChain(step.ChainQuest, false);
        }
    }

    public void ChangeApprovedChain(ChainQuest chainQuest, bool isApproved)
    {
        // An unchanged state is not passed on, so a wave stops at a cube that already has it.
        if (isApproved != ApprovedChainQuests.Contains(chainQuest))
        {
            if (isApproved)
                ApprovedChainQuests.Add(chainQuest);
            else
                ApprovedChainQuests.Remove(chainQuest);
            OnApprovedChainStateChanged?.Invoke(chainQuest, isApproved);
            Log.Info($"{(isApproved ? "Add" : "Remove")} chain quest {SceneObject.Name}");
        }
        // This runs even when nothing changed, so a repeated approval of a final cube raises
        // OnChainCompleted again.
        FinalChainStepCheck();
    }

    /// <summary>A first cube answers a withdrawal by approving again whatever still touches it.</summary>
    public void StartRevertApproveWave(ChainQuest chainQuest, bool isApproved)
    {
        if (isApproved || !ApprovedChainQuests.Contains(chainQuest))
            return;
        // The list stays as it is; the event alone makes followers that lost the chain add it
        // again.
        OnApprovedChainStateChanged?.Invoke(chainQuest, true);
        Log.Info($"REVERT APPROVE WAVE {SceneObject.Name}");
    }

    public void FinalChainStepCheck()
    {
        foreach (var step in _chainSteps)
            if (step.IsFinalStep && ApprovedChainQuests.Contains(step.ChainQuest))
                OnChainCompleted?.Invoke(step.ChainQuest);
    }

    protected override void OnWake()
    {
        // OnEnable subscribes to these sides, so they must be gathered before it runs.
        _sides = GetAllInChildren<CubeSide>();
        ApprovedChainQuests.AddRange(_chainSteps.Where(step => step.IsFirstStep).Select(step => step.ChainQuest));
    }

    protected override void OnEnable()
    {
        foreach (var side in _sides)
        {
            side.OnCubeAttached += CheckAttachedCube;
            side.OnCubeDetached += CheckDetachedCube;
        }
    }

    protected override void OnDisable()
    {
        foreach (var side in _sides)
        {
            side.OnCubeAttached -= CheckAttachedCube;
            side.OnCubeDetached -= CheckDetachedCube;
        }
    }

    /// <summary>
    /// Each call makes a new delegate, but delegates with the same target and method are equal, so
    /// the one made on detaching removes the one added on attaching.
    /// </summary>
    private Action<ChainQuest, bool> FollowerFor(CubeChainStep step) =>
        step.IsFirstStep ? StartRevertApproveWave : ChangeApprovedChain;

    /// <summary>
    /// All three parts must match: a step from LeftSide to the RightSide of a BlueCube ignores that
    /// cube's TopSide.
    /// </summary>
    private IEnumerable<CubeChainStep> StepsFor(SmartCube other, SmartCubeSide otherSide, SmartCubeSide mySide) =>
        _chainSteps.Where(step =>
            step.MyCubeSide == mySide && step.AttachedCubeSide == otherSide && step.AttachedCubeType == other.CubeType
        );
}
