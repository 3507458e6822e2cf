using Housecat.Game.Characters.Anatomy.Senses;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>The cat has hit the actor, with a paw or with what it threw, or has its claws in him.</summary>
public sealed class CatSwipeSensor : BaseSensorWithTimeout
{
    private FeltBlows _blows;

    public void Construct(FeltBlows blows) => _blows = blows;

    protected override void OnStart() => _blows.OnHit += ActivateSensor;

    protected override void OnDestroy() => _blows.OnHit -= ActivateSensor;

    protected override void OnFrame()
    {
        if (_blows.AreClawsIn)
            ActivateSensor();
    }
}
