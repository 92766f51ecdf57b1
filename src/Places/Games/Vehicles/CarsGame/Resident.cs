using Game.Characters.Looks;

namespace Places.Games.Vehicles.CarsGame;

/// <summary>Waits at his door for the mail, and thinks of a letter. Friends live; all others are drawn.</summary>
sealed class Resident : Component
{
    const float Flight = 0.7f;

    SceneObject wish = null!;
    Playmate? friend;

    public static void Put(SceneObject all, string name, Vector3 place)
    {
        var stands = new SceneObject("Resident", all) { LocalPosition = place };
        stands.Add<Shadow>(s => s.Size = new(0.17f, 0.13f));
        var resident = stands.Add<Resident>();
        FriendLook? look = name switch { "Vavo" => new Vavo(), "Zuri" => new Zuri(), "Red" => new Red(), _ => null };
        if (look is not null) resident.friend = Playmate.Create(look, default, 0.55f, stands);
        else
        {
            // He leans back a little, because the child sees him from above.
            var drawn = stands.AddSprite(name, 0, 0.25f).Object;
            (drawn.LocalAngles, drawn.LocalScale) = (new(30, 0, 0), new(0.5f / drawn.Get<Sprite>()!.Picture!.Size.Y));
            drawn.Add<Breathing>();
        }
        var wish = resident.wish = new SceneObject("Wish", stands) { LocalPosition = new(0, 0.72f, 0), LocalAngles = new(40, 0, 0), LocalScale = new(0.34f) };
        wish.AddSprite(Pictures.TownLetter, 0, 0, 20);
        wish.MoveBy(new(0, 0.1f, 0), 0.7f).Ease(Ease.SineBoth).Loop(back: true);
    }

    /// <summary>The parcel flies out of the car into his arms.</summary>
    public void TakeMail(SceneObject car)
    {
        wish.Active = false;
        var parcel = new SceneObject("Parcel", Object.Parent) { Position = car.Position + new Vector3(0, 0.3f, 0), LocalAngles = new(40, 0, 0), LocalScale = new(0.17f) };
        parcel.AddSprite(Pictures.Gift, 0, 0, 20);
        var (from, to) = (parcel.Position, Object.Position + new Vector3(0, 0.3f, -0.12f));
        StartRoutine(Fly());

        IEnumerator<Wait> Fly()
        {
            for (var share = 0f; share < 1; share += Clock.Delta / Flight)
            {
                parcel.Position = Vector3.Lerp(from, to, share) + new Vector3(0, 1.6f * share * (1 - share), 0);
                yield return Wait.Frame;
            }
            parcel.Position = to;
            friend?.Do("Clap");
            Object.Punch(0.12f, 0.5f);
            yield return Wait.Seconds(1);
            parcel.ScaleTo(0, 0.35f).Ease(Ease.BackIn).Then(() => parcel.Destroy());
        }
    }
}
