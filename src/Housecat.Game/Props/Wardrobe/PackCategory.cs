/*
 * Offers outfits at a stand, with one pack picked out at a time by _index. OnWake gathers the
 * packs at one point and hides them, and OnStart has the money service unpack those whose items
 * are still kept back. A press of the buy button goes to the service, while the arrows go to Leaf,
 * which shrinks the pack, moves _index and grows the next one. Label, sign and tweens work on
 * CurrentPack, so the order in which tweens end and _index moves matters.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Controls;
using Housecat.Game.Sound;

namespace Housecat.Game.Props.Wardrobe;

/// <summary>Shows the packs one at a time, with buttons to leaf through them and to put one on.</summary>
public sealed class PackCategory : Behaviour
{
    // Seconds.
    private const float ResizeTime = 0.1f;
    private const float UnboxingTime = 0.5f;

    internal StuffPack[] _packs = [];
    internal ButtonLinear _buyButton;
    internal ButtonLinear _toLeftButton;
    internal ButtonLinear _toRightButton;

    /// <summary>What is seen of the three buttons.</summary>
    internal Transform[] _buttonFaces = [];
    internal Label _buyButtonText;
    internal Label _signText;
    internal Transform _placePoint;

    private ITransactionRepoService _transactionRepoService;
    private AudioEventSystem _audioEventSystem;
    private Collider[] _colliders = [];
    private int _index;
    private Sequence? _buttonScaling;
    private Sequence? _packScaling;
    private Tween? _switching;

    /// <summary>
    /// OnWake already reads this, so _packs must hold at least one pack.
    /// </summary>
    public StuffPack CurrentPack => _packs[_index];

    public void Construct(ITransactionRepoService transactionRepoService, AudioEventSystem audioEventSystem) =>
        (_transactionRepoService, _audioEventSystem) = (transactionRepoService, audioEventSystem);

    public void Show()
    {
        SetSolid(true);
        CurrentPack.ShowPack();
        // The pack grows once the buttons are done: 0.5 s of delay and 0.1 s of growing, so after
        // 0.6 s.
        ResizeButtons(1f, UnboxingTime).OnComplete(ScaleUp);
        UpdateBuyButton();
    }

    public void Hide()
    {
        SetSolid(false);

        // Left to run, it would bring the next pack out among the shelves.
        _switching?.Kill();
        ResizeButtons(0f, delay: 0f).OnComplete(ScaleDown);
    }

    protected override void OnWake()
    {
        // Collected before the packs are moved, so a pack's own colliders are included only if it
        // already lay beneath this object.
        _colliders = GetAllInChildren<Collider>();
        _signText.Text = CurrentPack.DisplayName;
        foreach (var pack in _packs)
        {
            pack.Transform.SetParent(_placePoint, keepWorldPose: false);
            (pack.Transform.LocalPosition, pack.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
            pack.HidePack();
        }
    }

    protected override void OnStart()
    {
        // StuffPack.OnWake sets IsHided, so this test relies on its having run. A pack with even
        // one item already on the shelves is passed over.
        foreach (var pack in _packs.Where(pack => pack.Stuff.All(item => item.IsHided)))
            _transactionRepoService.UnpackStuffPack(pack, isEquipped: false, isShown: false);
        UpdateBuyButton();
        _buyButton.IsNeedAwaitUnpress = true;
    }

    protected override void OnEnable()
    {
        _buyButton.OnStateChanged += OnButtonChanged;
        _toLeftButton.OnStateChanged += OnButtonChanged;
        _toRightButton.OnStateChanged += OnButtonChanged;
    }

    protected override void OnDisable()
    {
        _buyButton.OnStateChanged -= OnButtonChanged;
        _toLeftButton.OnStateChanged -= OnButtonChanged;
        _toRightButton.OnStateChanged -= OnButtonChanged;
    }

    private void OnButtonChanged(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state != 1)
            return;
        if (button == _buyButton)
        {
            _transactionRepoService.UpdateStuff(CurrentPack, isEquipped: true, isShown: true);
            // Reads the items' flags again, so the button stays down only if the whole pack is now
            // worn.
            UpdateBuyButton();
            return;
        }

        _audioEventSystem.PlayOnObject(_audioEventSystem.MenuButton, button.SceneObject);
        Leaf(button == _toLeftButton ? -1 : 1);
    }

    private void Leaf(int step)
    {
        // Presses during the 0.1 s of a change are dropped, or _index would move twice for one
        // shrinking.
        if (_switching is { IsDone: false })
            return;
        ScaleDown();
        _switching = Tweens
            .After(
                ResizeTime,
                () =>
                {
                    // Adding the length keeps the remainder from going negative: with 3 packs,
                    // left from 0 gives (0 - 1 + 3) % 3 = 2, and right from 2 gives 6 % 3 = 0.
                    _index = (_index + step + _packs.Length) % _packs.Length;
                    _signText.Text = CurrentPack.DisplayName;
                    UpdateBuyButton();
                    ScaleUp();
                }
            )
            .For(this);
    }

    private void UpdateBuyButton()
    {
        // One item taken off is enough to offer the pack again. A pack without items counts as
        // worn.
        var isWorn = CurrentPack.Stuff.All(item => item.IsEquiped);
        _buyButtonText.Text = isWorn ? "Equipped" : "Equip";
        if (isWorn)
            _buyButton.SetButtonPress();
        else
            _buyButton.SetButtonRelease();
    }

    private void ScaleUp()
    {
        // After the last shrinking has been completed, which may hide this very pack.
        ResizePack(1f);
        CurrentPack.ShowPack();
    }

    /// <summary>
    /// HidePack is bound to the pack that is current now, so the right one is hidden even if _index
    /// has moved by the time the tween ends.
    /// </summary>
    private void ScaleDown() => ResizePack(0f).OnComplete(CurrentPack.HidePack);

    private Sequence ResizePack(float scale)
    {
        // Completing the old tween runs its HidePack. If it were merely dropped, the pack leafed
        // away from could stay visible.
        _packScaling?.Kill(complete: true);
        return _packScaling = Resize(
            [CurrentPack.Transform, _signText.Transform, _buyButtonText.Transform],
            scale,
            delay: 0f
        );
    }

    private Sequence ResizeButtons(float scale, float delay)
    {
        // Not completed, unlike the pack's tween: a Hide soon after Show must not set off the
        // ScaleUp that was waiting.
        _buttonScaling?.Kill();
        return _buttonScaling = Resize(_buttonFaces, scale, delay);
    }

    private Sequence Resize(Transform[] things, float scale, float delay)
    {
        var together = Tweens.Sequence().For(this);
        foreach (var thing in things)
            together.Insert(delay, thing.TweenScale(scale, ResizeTime));
        return together;
    }

    private void SetSolid(bool isSolid)
    {
        foreach (var collider in _colliders)
            collider.Enabled = isSolid;
    }
}
