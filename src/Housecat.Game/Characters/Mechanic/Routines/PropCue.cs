using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.HeldProps;

namespace Housecat.Game.Characters.Mechanic.Routines;

/// <summary>Brings a held prop out and puts it away when a clip says so, once.</summary>
internal sealed class PropCue(ActorAnimator animator, BaseWeapon prop, string outEvent, string inEvent)
{
    public void Listen() => animator.OnReceivedEvent += OnEventReceivedHandler;

    public void PutAway()
    {
        animator.OnReceivedEvent -= OnEventReceivedHandler;
        if (prop.IsShowed)
            prop.Hide();
    }

    private void OnEventReceivedHandler(string eventName)
    {
        if (eventName == outEvent)
            prop.Show();
        else if (eventName == inEvent)
            PutAway();
    }
}
