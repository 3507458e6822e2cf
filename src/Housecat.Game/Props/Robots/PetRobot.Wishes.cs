using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Props.Robots;

// The food it asks for, and how it says so.
public sealed partial class PetRobot
{
    private const int WishCount = 3;
    private const float FullBelly = 100f;
    private const float ThanksTime = 3f;
    private const float MessageDelay = 0.2f;

    internal Label _popUpText;
    internal Colour _wishColour = Colour.White;

    /// <summary>A helping of that food, with its article.</summary>
    internal Func<FoodType, string> _helpingOf;

    private readonly List<FoodType> _needFoods = [];
    private readonly HashSet<Food> _tasted = [];
    private Sequence? _message;

    public bool IsPopUpShowing => _popUpText.Text.Length > 0;

    [Uncalled]
    public bool IsActiveMessageOfHighPriority { get; private set; }

    [Uncalled]
    public IReadOnlyList<FoodType> Wishes => _needFoods;

    public string GetMessageAboutFood() =>
        _needFoods is [var first, ..] ? $"I want to eat {_helpingOf(first)}" : "I'm not hungry";

    public void ShowShortMessage(string text, Colour colour, bool isHighPriority, float time)
    {
        IsActiveMessageOfHighPriority = isHighPriority;
        HidePopUp();
        _message?.Kill();
        _message = Timeline()
            .InsertCallback(MessageDelay, () => ShowPopUp(text, colour))
            .InsertCallback(MessageDelay + time, HidePopUp)
            .OnComplete(() => IsActiveMessageOfHighPriority = false);
    }

    public void ShowPopUp(string text, Colour colour) => (_popUpText.Text, _popUpText.Colour) = (text, colour);

    public void HidePopUp() => _popUpText.Text = "";

    protected override void OnTriggerEnter(Collider other)
    {
        if (
            CurrentEmotion == PetRobotEmotion.Neutral
            && (other.SceneObject.Parent?.Get<Food>() ?? other.Get<Food>()) is { } food
        )
            CheckNearSomeItem(food);
    }

    private void SetRandomFood(List<FoodType> wishes, int count)
    {
        // It can only be won with what there is to be had, and a piece is gone once it is eaten.
        var foods = Array.FindAll(Scene.FindAll<Food>(), food => food.Get<GrabbableObject>() is not null);
        var larder = foods.Select(food => food.FoodType).Where(type => type != FoodType.None).ToList();
        if (larder.Count == 0)
            larder.AddRange(Enum.GetValues<FoodType>().Where(type => type != FoodType.None));
        for (var i = 0; i < count && larder.Count > 0; i++)
        {
            var wish = Random.Pick(larder.Distinct().ToArray());
            wishes.Add(wish);
            larder.Remove(wish);
        }
    }

    /// <summary>From behind, its words would be mirrored.</summary>
    private void TurnPopUpToReader()
    {
        var words = _popUpText.Transform;
        if (IsPopUpShowing && Graphics.MainCamera is { Transform: { } reader })
            words.Rotation = Quaternion.LookRotation((words.Position - reader.Position).WithY(0f));
    }

    /// <summary>It names its wish once it has caught up with the cat.</summary>
    private void CheckNearPlayer()
    {
        if (_message is { IsDone: false })
            return;
        if (_robotMovement is not { CurrentMovementType: MovementType.FollowPlayer, IsMoving: false })
            HidePopUp();
        else if (!IsPopUpShowing)
            ShowPopUp(GetMessageAboutFood(), _wishColour);
    }

    /// <summary>One piece of food fulfils one wish, also if it can't be eaten up and stays within reach.</summary>
    private void CheckNearSomeItem(Food food)
    {
        if (_tasted.Contains(food) || !_needFoods.Remove(food.FoodType))
            return;
        _tasted.Add(food);
        if (food.DissolveTeleporter is { } teleporter)
        {
            food.SurfaceMarker.ReleaseFromPaws();
            teleporter.Dissolve();
        }
        ShowShortMessage("Thank you!", FunEmotionColor, isHighPriority: true, ThanksTime);
        Agree();
        if (_needFoods.Count == 0)
            _loveMeter = FullBelly;
    }
}
