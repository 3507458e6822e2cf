using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>The cat has hit the actor, with a paw or with what it threw.</summary>
public sealed class CatSwipeSensor : BaseSensorWithTimeout
{
    /// <summary>Seconds after which a hit is forgotten, if no other has followed.</summary>
    private const float Memory = 6f;

    /// <summary>How many hits in a row it takes.</summary>
    internal int _patience = 1;

    /// <summary>Whether claws that are only held there count as well.</summary>
    internal bool _feelsClaws;

    private FeltBlows _blows;
    private int _inARow;

    /// <summary>When it last happened.</summary>
    public float SwipedAt { get; private set; }

    public void Construct(FeltBlows blows) => _blows = blows;

    protected override void OnStart() => _blows.OnHit += Count;

    protected override void OnDestroy() => _blows.OnHit -= Count;

    protected override void OnFrame()
    {
        if (_feelsClaws && _blows.AreClawsIn)
            ActivateSensor();
    }

    private void Count()
    {
        _inARow = Time.Now < SwipedAt + Memory ? _inARow + 1 : 1;
        SwipedAt = Time.Now;
        if (_inARow < _patience)
            return;

        _inARow = 0;
        ActivateSensor();
    }
}
