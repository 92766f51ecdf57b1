using Game.Characters.Looks;

namespace Places.Games.Vehicles.CarsGame;

/// <summary>Waits at his door for the mail, and thinks of a letter. Friends live; all others are drawn.</summary>
sealed class Resident : Component
{
    const float Flight = 0.7f, Unpacking = 0.5f, PresentSize = 0.36f;

    /// <summary>What is in the parcel, and what one hears of it. Vavo eats his, and Red moves into his.</summary>
    static readonly Dictionary<string, (string? Present, string Sound)> Mail = new(StringComparer.Ordinal)
    {
        ["Vavo"] = (null, Sounds.Munch_1), ["Zuri"] = (Pictures.TownLetter, Sounds.Giggle_1), ["Red"] = (Pictures.Gift, Sounds.Boing_1), ["Hedgehog"] = (Pictures.BalloonRed, Sounds.BalloonPop_1),
        ["Elephant"] = (Pictures.Socks, Sounds.Call_Elephant), ["Duck"] = (Pictures.Umbrella, Sounds.Splash), ["Lion"] = (Pictures.TownComb, Sounds.Call_Lion),
        ["Mouse"] = (Pictures.Cheese, Sounds.Squeak_2), ["Cat"] = (Pictures.TownWool, Sounds.Meow_1), ["Astronaut"] = (Pictures.TownLetter, Sounds.Whoosh_1)
    };

    SceneObject wish = null!;
    Playmate? friend;

    public static void Put(SceneObject all, string name, Vector3 place)
    {
        var stands = new SceneObject(name, all) { LocalPosition = place };
        stands.Add<Shadow>(s => s.Size = new(0.17f, 0.13f));
        stands.Add<Speaker>();
        var resident = stands.Add<Resident>();
        FriendLook? look = name switch { "Vavo" => new Vavo(), "Zuri" => new Zuri(), "Red" => new Red(), _ => null };
        if (look is not null) resident.friend = Playmate.Create(look, default, 0.55f, stands);
        else
        {
            // He leans back a little, because the child sees him from above.
            var drawn = stands.AddSprite(name, 0, 0.25f).Object;
            (drawn.LocalAngles, drawn.LocalScale) = (new(30, 0, 0), new(0.5f / drawn.Get<Sprite>()!.Picture!.Size.Y));
            drawn.Answers(Sounds.Squeak_1);
            if (name == "Duck") TownPlants.Pool(stands);
            stands.Add<Breathing>();
        }
        var wish = resident.wish = Above(stands, "Wish", new(0, 0.72f, 0), Pictures.TownLetter, PresentSize);
        wish.MoveBy(new(0, 0.1f, 0), 0.7f).Ease(Ease.SineBoth).Loop(back: true);
    }

    /// <summary>A picture that looks at the camera, so wide.</summary>
    static SceneObject Above(SceneObject under, string name, Vector3 place, string picture, float size)
    {
        var thing = new SceneObject(name, under) { LocalPosition = place, LocalAngles = new(40, 0, 0) };
        var shown = thing.AddSprite(picture, 0, 0, 20);
        shown.Object.LocalScale = new(size / MathF.Max(shown.Picture!.Size.X, shown.Picture.Size.Y));
        return thing;
    }

    /// <summary>The parcel flies out of the car into his arms, and he unpacks it.</summary>
    public void TakeMail(SceneObject car)
    {
        wish.Active = false;
        var parcel = Above(Object.Parent!, "Parcel", Object.Parent!.ToLocal(car.Position), Pictures.Gift, 0.3f);
        var (from, to) = (car.Position + new Vector3(0, 0.3f, 0), Object.Position + new Vector3(0, 0.3f, -0.14f));
        StartRoutine(Unpack());

        IEnumerator<Wait> Unpack()
        {
            for (var share = 0f; share < 1; share += Clock.Delta / Flight)
            {
                parcel.Position = Vector3.Lerp(from, to, share) + new Vector3(0, 0.4f * Calc.Arc(share), 0);
                yield return Wait.Frame;
            }
            parcel.Position = to;
            friend?.Do("Clap");
            yield return Wait.Seconds(Unpacking);
            var (present, sound) = Mail.GetValueOrDefault(Object.Name, (Pictures.TownLetter, Sounds.Sparkle));
            Object.PlayOnce(sound);
            parcel.ScaleTo(0, 0.25f).Ease(Ease.BackIn).Then(() => parcel.Destroy());
            if (present is null) yield break;
            // A present as big as he is stands before him.
            var shown = present == Pictures.Gift ? Above(Object, "Present", new(0, 0.2f, -0.16f), present, 0.5f) : Above(Object, "Present", new(0, 0.74f, 0), present, PresentSize);
            shown.LocalScale = Vector3.Zero;
            shown.ScaleTo(1, 0.5f).Ease(Ease.BackOut);
        }
    }
}
