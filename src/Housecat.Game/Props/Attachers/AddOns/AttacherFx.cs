/*
 * Each of the two effects is optional, and a missing one is passed over.
 */
using Housecat.Engine.Particles;

namespace Housecat.Game.Props.Attachers.AddOns;

/// <summary>Plays particles as a key is seated and as it comes out.</summary>
public sealed class AttacherFx : LockListener<Attacher>
{
    internal ParticleSystem? attachFx;
    internal ParticleSystem? dettachFx;

    protected override void OnKeySeated(Attacher key) => Play(attachFx);

    protected override void OnKeyReleased(Attacher key)
    {
        // The seating effect is cut short only when another takes over; with no release effect it
        // plays on.
        if (dettachFx is not null)
            attachFx?.Stop();
        Play(dettachFx);
    }

    private static void Play(ParticleSystem? effect)
    {
        // Its object may be inactive, so it is switched on first.
        effect?.SceneObject.SetActive(true);
        effect?.Play();
    }
}
