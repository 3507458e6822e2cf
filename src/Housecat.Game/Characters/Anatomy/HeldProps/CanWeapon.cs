using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Tweening;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.HeldProps;

/// <summary>
/// What an actor threatens the cat with. The planner hears whether it is out, and whether the actor has calmed down
/// since.
/// </summary>
public sealed class CanWeapon : ActorModule, IStateDataProvider
{
    /// <summary>Just after other see-through things.</summary>
    private const int RenderOrder = 3010;

    internal Renderer canRenderer;

    /// <summary>Seconds after a punishment in which noise and mess don't bring on the next.</summary>
    internal float calmDownDelay = 5;

    internal int timeSinceWeaponReloaded;
    internal int weaponShowed;

    private ActorAnimator _actorAnimator;
    private ActorTimersManager _timersManager;

    [Uncalled]
    public event Action? OnWeaponShown;

    public int Order => 5;

    public bool IsShowed { get; private set; }

    private PropFade Fade => field ??= new PropFade(this, canRenderer.SceneObject, canRenderer);

    public void Construct(ActorAnimator actorAnimator, ActorTimersManager timersManager) =>
        (_actorAnimator, _timersManager) = (actorAnimator, timersManager);

    public void GetData(StateMap world) => world.TryAdd(weaponShowed, IsShowed);

    public void ShowCan()
    {
        IsShowed = true;
        HoldUp(weight: 1);
        Fade.In();
        Fade.Material.RenderOrder = RenderOrder;
        OnWeaponShown?.Invoke();
    }

    /// <param name="visualOnly">Frees the hand, while the planner still takes the can to be out.</param>
    public void HideCan(bool visualOnly = false)
    {
        if (!visualOnly)
        {
            IsShowed = false;
            RestartTimer();
        }
        Fade.Out().OnComplete(() => HoldUp(weight: 0));
        Fade.Material.RenderOrder = RenderOrder;
    }

    /// <summary>It has left the hand, and what flies is another object.</summary>
    public void LetGo()
    {
        HideCan();
        Fade.Cut();
    }

    protected override void OnStart() => RestartTimer();

    private void RestartTimer() => _timersManager.UpdateTimer(timeSinceWeaponReloaded, calmDownDelay);

    private void HoldUp(float weight) =>
        _actorAnimator.ChangeTo(
            SharedAnimations.CanInHand,
            SharedAnimatorLayers.RightHand,
            weight,
            ActorAnimator.UsualFade
        );
}
