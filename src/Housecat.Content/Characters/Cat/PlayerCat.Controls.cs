using Housecat.Content.Hud;
using Housecat.Engine.Input;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Hud.Pause;
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Content.Characters.Cat;

// The input listener, its keys and the whole interface. They stay put, so they are not part of the cat's own object.
public sealed partial class PlayerCat
{
    public PCInputListener Listener { get; private set; }

    /// <summary>Floats over whatever the cat could use.</summary>
    public PressButtonInfo Prompt { get; private set; }

    /// <summary>Leaves only the view: no paws, no controls and nothing on the screen.</summary>
    public void Spectate()
    {
        Listener.Require<DesktopControls>().Enabled = false;
        Listener.SceneObject.GetInChildren<PauseServicePC>()!.Enabled = false;
        foreach (var screen in Listener.SceneObject.GetAllInChildren<Canvas>(includeInactive: true))
            screen.Enabled = false;
        (Camera.CullingMask, Camera.OverlayLayers) = (~LayerMask.Of(GameLayers.Overlay), LayerMask.None);
        Camera.StaysSharp = true;
    }

    private void AddControls(Scene scene)
    {
        var controls = new SceneObject("Controls");
        Listener = controls.Add(new PCInputListener { playerControls = KeyBindings.Actions() });
        controls.Add<PCInputInstaller>();
        controls.Add<DesktopControls>();
        controls.Add(new RestartHandler { restartButtonInput = new InputAction("Restart", KeyBindings.StartOver) });
        Prompt = GameInterface.Build(Listener, Watch, Camera.Transform);
        scene.Spawn(controls);
    }
}
