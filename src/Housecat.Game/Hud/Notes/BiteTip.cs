using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Interaction.Prompts;
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Hud.Notes;

/// <summary>
/// Tells a beginner who looks at food that walking up to it eats it, or that he has to jump first: the key of the
/// prompt only lifts it.
/// </summary>
public sealed class BiteTip : Behaviour
{
    internal const string MealsKey = "MealsEaten";

    /// <summary>Meals after which the player knows.</summary>
    private const int Lessons = 3;

    /// <summary>Seconds from one bite to the next that still belong to one meal.</summary>
    private const float MealTime = 5f;

    internal PressButtonInfo _sign;
    internal PressButtonInfo _leapSign;
    internal PressButtonInfo _prompt;

    /// <summary>Canvas units from the middle of the prompt, while both are there.</summary>
    internal float _besidePrompt;

    private Appetite? _appetite;
    private Mouth? _mouth;
    private Transform? _food;
    private float _mealEnds;

    private bool IsLearnt => Runtime.Settings.GetInt(MealsKey, 0) >= Lessons;

    protected override void OnStart()
    {
        _appetite = Scene.Find<Appetite>();
        _mouth = Scene.Find<Mouth>();
        _mouth?.OnBite += CountMeal;
    }

    protected override void OnFrame()
    {
        _food = IsLearnt ? null : _appetite?.Food;
        var needsLeap = _food is not null && _appetite!.NeedsLeap;
        Show(_sign, _food is not null && !needsLeap);
        Show(_leapSign, needsLeap);
    }

    protected override void OnBeforeRender()
    {
        if (_food is not { SceneObject.IsDestroyed: false })
            return;
        _sign.UpdatePosition(_food.Position);
        _leapSign.UpdatePosition(_food.Position);
    }

    protected override void OnDestroy() => _mouth?.OnBite -= CountMeal;

    private void Show(PressButtonInfo sign, bool isMeant)
    {
        if (!isMeant)
        {
            sign.Hide();
            return;
        }

        sign.Show();
        sign._pill.AnchoredPosition = sign._pill.AnchoredPosition with
        {
            X = _prompt.IsShowing ? sign._pill.Size.X / 2f + _besidePrompt : 0f,
        };
    }

    private void CountMeal(Edible food)
    {
        if (Time.Now >= _mealEnds)
            Runtime.Settings.SetInt(MealsKey, Runtime.Settings.GetInt(MealsKey, 0) + 1);
        _mealEnds = Time.Now + MealTime;
    }
}
