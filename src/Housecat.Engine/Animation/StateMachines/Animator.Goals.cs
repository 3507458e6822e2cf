using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Animation.Skeletons;

namespace Housecat.Engine.Animation.StateMachines;

// The IK pass.
public sealed partial class Animator
{
    private readonly IkGoal[] _goals = [new(), new(), new(), new()];
    private LimbChain?[] _limbs = [];

    /// <summary>Raised with the index of each layer that has an IK pass, for listeners to set the goals.</summary>
    public event Action<int>? OnIkPass;

    /// <summary>Each pass starts with the goal where the hand or foot is, and its weights at zero.</summary>
    public IkGoal Goal(LimbGoal limb) => _goals[(int)limb];

    private void BindGoals()
    {
        _limbs = [.. Limb.All.Select(limb => LimbChain.Find(SceneObject, limb))];

        // Bones that no clip keys must still go back to rest before each pass.
        foreach (var limb in Limb.All.Where((_, index) => _limbs[index] is not null))
        {
            foreach (var bone in (string[])[limb.Upper, limb.Lower, limb.End])
                Blender.Bind(new Channel(ChannelKind.Rotation, bone));
        }
    }

    private void RunIkPasses()
    {
        for (var layer = 0; layer < _layers.Length && OnIkPass is not null; layer++)
        {
            if (!_layers[layer].Layer.HasIkPass)
                continue;
            for (var i = 0; i < _limbs.Length; i++)
            {
                if (_limbs[i] is { End: var end })
                    _goals[i].Release(end);
            }
            OnIkPass(layer);
            for (var i = 0; i < _limbs.Length; i++)
                _limbs[i]?.Reach(_goals[i]);
        }
    }
}
