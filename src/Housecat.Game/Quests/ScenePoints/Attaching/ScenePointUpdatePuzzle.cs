using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Jigsaws;

namespace Housecat.Game.Quests.ScenePoints.Attaching;

/// <summary>
/// Keeps the pieces of one puzzle row in place. Its state has a decimal digit for each column, 1 where filled.
/// </summary>
public sealed class ScenePointUpdatePuzzle : DelayedScenePoint
{
    /// <summary>Of the sockets.</summary>
    internal Type[] _attacherTags = [];

    /// <summary>The row.</summary>
    internal int rawIndex;

    private List<ArticulationAttacher> _attachers = [];

    public override void Init() =>
        _attachers = SceneLookups
            .Tagged<ArticulationAttacher>(_attacherTags)
            .FindAll(socket => socket.Get<IPuzzleTag>()?.Raw == rawIndex);

    protected override void Apply()
    {
        var digits = $"{StateIndex:D8}";
        foreach (var socket in _attachers)
            if (digits.ElementAtOrDefault(socket.Require<IPuzzleTag>().Coloumn) == '1')
                socket.AttachKey(isPermanent: false);
    }
}
