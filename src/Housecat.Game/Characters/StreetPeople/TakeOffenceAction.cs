using Housecat.Engine.Routines;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.CatWatching;

namespace Housecat.Game.Characters.StreetPeople;

/// <summary>
/// Starts at what the cat does to him, keeps the water off for as long as it comes, and shakes his fist at the cat. If
/// it then swipes at him again he is hurt, and turns his back on it.
/// </summary>
public sealed class TakeOffenceAction : CharacterAction
{
    // Seconds.
    private const float StartTime = 0.4f;
    private const float FistTime = 2.4f;
    private const float SulkTime = 5f;
    private const float SnubTime = 3.5f;

    /// <summary>Then he can't turn round to the cat.</summary>
    internal bool _isSeated;

    /// <summary>The blackboard flag that it lowers, so that he is a while getting back to what he enjoys.</summary>
    internal int _resetState;

    private float _heededAt;
    private bool _isHurt;

    private SoakedSensor Water => field ??= Module<SoakedSensor>();
    private CatSwipeSensor Paws => field ??= Module<CatSwipeSensor>();

    private bool IsSwipedAnew => Paws.SwipedAt > _heededAt;
    private bool IsPesteredAnew => IsSwipedAnew || Water.IsUnderJet;

    protected override void OnActionBegin()
    {
        Face.Startle();
        Feel(Emotions.Angry);
        Look.IgnoreLookDirection = true;
        Look.SetLookAtTarget(CatHead);
        RestoreIK();
        Blackboard.SetValue(_resetState, false);
        (_heededAt, _isHurt) = (Time.Now, false);
    }

    protected override IEnumerator<Wait> OnPerformAction()
    {
        do
        {
            Play(PasserByAnimations.Recoil, PasserByAnimations.Fright);
            yield return Pause(StartTime);
            while (Water.IsUnderJet)
                yield return Wait.PhysicsStep;
            FadeOut(PasserByAnimations.Recoil, PasserByAnimations.Fright);

            _heededAt = Time.Now;
            if (_isHurt)
            {
                yield return Wait.For(Snub());
                continue;
            }
            if (!_isSeated)
                yield return TurnTo(CatHead.Position);
            yield return Wait.For(ShakeFist(FistTime, orUntil: () => IsPesteredAnew));
            _isHurt = IsSwipedAnew;
        } while (IsPesteredAnew);
    }

    private IEnumerator<Wait> Snub()
    {
        FadeOut(SharedAnimations.ThreatCat, SharedAnimatorLayers.UpperBody);
        Face.Startle();
        Feel(Emotions.Sad);
        Look.FreeLookAtTarget();
        if (!_isSeated)
            yield return TurnTo(2f * Body.Position - CatHead.Position);
        yield return Pause(SnubTime, () => IsPesteredAnew);
    }

    protected override void OnCompleteAction(bool success)
    {
        FadeOut(PasserByAnimations.Recoil, PasserByAnimations.Fright);
        FadeOut(SharedAnimations.ThreatCat, SharedAnimatorLayers.UpperBody);
        Look.IgnoreLookDirection = false;
        Look.FreeLookAtTarget();
        Feel(_isHurt ? Emotions.Sad : Emotions.Angry, SulkTime);
        Water.ResetSensor();
        Paws.ResetSensor();
        Module<LitterSensor>().ResetSensor();
        Module<BrokenObjectSensor>().ResetSensor();
    }
}
