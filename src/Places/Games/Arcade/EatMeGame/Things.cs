/*
 * Lists the templates of all that can peep out, food first and then the things nobody should eat.
 * Each template keeps a function that builds a touchable picture with its effects and an
 * EatMeGameTarget, which carries category and line.
 */
namespace Places.Games.Arcade.EatMeGame;

/// <summary>What can peep out at the picnic.</summary>
static class Things
{
    const float Size = 1.75f;

    /// <summary>
    /// Must stand above All, which copies it: static fields are filled in the order of the text.
    /// </summary>
    static readonly Template[] Food =
    [
        Thing(Pictures.FoodApple, Voices.EatMe_apple), Thing(Pictures.FoodPear, Voices.EatMe_pear), Thing(Pictures.FoodSandwich, Voices.EatMe_sandwich),
        Thing(Pictures.FoodPretzel, Voices.EatMe_pretzel), Thing(Pictures.FoodCookie, Voices.EatMe_cookie), Thing(Pictures.FoodPie, Voices.EatMe_pie),
        Thing(Pictures.FoodCorn, Voices.EatMe_corn), Thing(Pictures.FoodDoughnut, Voices.EatMe_doughnut), Thing(Pictures.FoodPancakes, Voices.EatMe_pancakes),
        Thing(Pictures.FoodLolly, Voices.EatMe_lolly)
    ];

    public static readonly IReadOnlyList<Template> All =
    [
        .. Food,
        Thing(Pictures.ThingBoot, Voices.EatMe_boot), Thing(Pictures.ThingBrick, Voices.EatMe_brick), Thing(Pictures.ThingSock, Voices.EatMe_sock),
        Thing(Pictures.ThingClock, Voices.EatMe_clock), Thing(Pictures.ThingKey, Voices.EatMe_key), Thing(Pictures.ThingBulb, Voices.EatMe_bulb),
        Thing(Pictures.ThingDuck, Voices.EatMe_duck), Thing(Pictures.ThingToothbrush, Voices.EatMe_toothbrush)
    ];

    /// <summary>
    /// Asks about a template, not about a thing made from it; that one knows its own Category.
    /// </summary>
    public static bool IsFood(Template thing) => Food.Contains(thing);

    static Template Thing(string picture, string line) => new(picture, () =>
    {
        var thing = TouchPicture.Create(picture, Size);
        thing.GetBelow<Sprite>()!.Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (5, 0.04f, 1.1f));
        // EatMeGameTarget.Move relies on this effect and fails without it.
        thing.Add<MoveEffectGlobalPosition>();
        thing.Add<BumpEffect>();
        // The category comes from the picture's name and not from the Food list, so new food needs
        // both: a name that starts with "Food" and a place in that list.
        thing.Add<EatMeGameTarget>(t => (t.Category, t.Line) = (picture.StartsWith("Food", StringComparison.Ordinal) ? EatMeGameCategory.Food : EatMeGameCategory.None, line));
        return thing;
    });
}
