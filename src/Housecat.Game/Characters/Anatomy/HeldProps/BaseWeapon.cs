using Housecat.Engine.Graphics.Renderers;
using Housecat.Game.Characters.Anatomy.Brain;

namespace Housecat.Game.Characters.Anatomy.HeldProps;

/// <summary>
/// A thing that an actor holds during one action. Each is a type of its own, so that the action can ask for it.
/// </summary>
public abstract class BaseWeapon : ActorModule
{
    internal Renderer _renderer;

    public bool IsShowed { get; private set; }

    private PropFade Fade => field ??= new PropFade(this, _renderer.SceneObject, _renderer);

    public void Show()
    {
        IsShowed = true;
        Fade.In();
    }

    public void Hide()
    {
        IsShowed = false;
        Fade.Out();
    }

    protected override void OnStart()
    {
        if (!IsShowed)
            Hide();
    }
}

public sealed class BroomWeapon : BaseWeapon;

public sealed class PhoneWeapon : BaseWeapon;

public sealed class CleaningWeapon : BaseWeapon;

public sealed class EatWeapon : BaseWeapon;

public sealed class KnifeWeapon : BaseWeapon;

public sealed class KnifeSharperWeapon : BaseWeapon;

public sealed class BookWeapon : BaseWeapon;

public sealed class BottleWeapon : BaseWeapon;

public sealed class HammerWeapon : BaseWeapon;

public sealed class TeacupWeapon : BaseWeapon;
