/*
 * Connects a paw's trigger to the subclass's Press and Unpress. The subclass must call Listen and
 * StopListening itself, since no paw is remembered here.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Interaction.Surfaces;

namespace Housecat.Game.Props.Fires;

/// <summary>A prop that is worked by the trigger of whichever paw has hold of it.</summary>
public abstract class TriggerTool : Behaviour
{
    protected SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();

    protected abstract void Press();

    protected abstract void Unpress();

    protected void Listen(SurfaceDetector paw, SurfaceMarker marker)
    {
        paw.PawStatePoser.OnTriggerPressed += Press;
        paw.PawStatePoser.OnTriggerUnpressed += Unpress;
    }

    protected void StopListening(SurfaceDetector paw, SurfaceMarker marker)
    {
        // Needs the same paw that Listen had, or that paw's trigger would go on working the tool.
        paw.PawStatePoser.OnTriggerPressed -= Press;
        paw.PawStatePoser.OnTriggerUnpressed -= Unpress;
    }
}
