using Game.Characters.Looks;

namespace Places.House.Bathroom;

/// <summary>All four in one tub. The water gurgles away, and who has pulled the plug? The duck.</summary>
public sealed class AlbumTub : LivingPicture
{
    readonly List<Playmate> friends = [];
    Bathwater water = null!;
    SceneObject plug = null!, duck = null!, foam = null!;

    public override float JokeTime => 5;

    protected override void PutSet(SceneObject all)
    {
        Put("Sky").Add<Sky>(s => s.Look = SkyLook.Day);
        HouseLook.Light(this, Daytime.Day);
        var room = new SceneObject("Room", all);
        HouseLook.Floor(room, 8, 4, -1.6f);
        var wall = HouseLook.Wall(room, 8, 3, 1.3f);
        HouseLook.CoolPaper(wall, 8, 3);
        BathroomLook.Tiles(wall);
        HouseLook.Window(wall, new(0.62f, 1.42f), 0.34f, hour: 12);
        BathroomLook.PutTowel(new("Towel", wall) { LocalPosition = new(-1.02f, 1.62f, -0.1f) });
        BathroomLook.PutHook(new("Hook", wall) { LocalPosition = new(-1.02f, 1.64f, -0.05f) });

        var tub = new SceneObject("Tub", all) { LocalPosition = new(0, 0, 0), LocalScale = new(1.42f, 1.12f, 1.1f) };
        BathroomLook.PutTub(tub);
        water = BathroomLook.PutWater(tub).Add<Bathwater>();
        foreach (var (look, x, y, size, turn) in new (FriendLook, float, float, float, float)[]
        {
            (new Zuri(), -0.6f, 0.16f, 0.84f, -12), (new Vavo(), -0.18f, 0.1f, 0.86f, -4), (new Zimble(), 0.26f, 0.16f, 0.84f, 6), (new Red(), 0.62f, 0.34f, 0.8f, 14)
        })
        {
            var friend = PutFriend(all, look, new(x, y, 0.04f), turn, size);
            friend.Object.Get<Shadow>()!.Enabled = false;
            friends.Add(friend);
        }
        foam = new("Foam", tub) { LocalPosition = new(0, BathroomLook.Water, 0) };
        for (var i = 0; i < 26; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            foam.Show("Bubble", Forms.Ball(0.035f + i % 4 * 0.012f, 12), new(cos * 0.5f, 0.01f, sin * 0.3f - 0.04f), "#FFFFFF", ink: 0, glow: 0.25f);
        }
        duck = new("Duck", all) { LocalPosition = new(-0.98f, 0, -0.45f), LocalAngles = new(0, 150, 0), LocalScale = new(1.5f) };
        BathroomLook.PutDuck(duck);
        BathroomLook.PutStool(new("Stool", all) { LocalPosition = new(1.1f, 0, -0.1f) }, 0.3f, 0.16f);
        BathroomLook.PutBottle(new("Bottle", all) { LocalPosition = new(1.1f, 0.3f, -0.1f) });
        var mat = new SceneObject("Mat", all) { LocalPosition = new(0, 0, -0.62f) };
        foreach (var (deep, y, color) in new[] { (0.42f, 0.01f, "#5BB8E8"), (0.3f, 0.016f, "#FFF6E0"), (0.18f, 0.022f, "#5BB8E8") }) mat.Show("Cloth", Forms.Box(new(0.7f + deep, 0.02f, deep), 0.01f), new(0, y, 0), color, ink: deep > 0.4f ? 3 : 0);
        BathroomLook.PutSoap(new("Soap", mat) { LocalPosition = new(0.1f, 0.08f, 0), LocalAngles = new(0, 24, 0), LocalScale = new(1.3f) });
        // It hangs from the beak.
        plug = new("Plug", duck) { LocalPosition = new(0, 0.125f, 0.16f), LocalScale = default };
        plug.Show("Chain", Forms.Capsule(0.009f, 0.12f, 8), new(0, -0.05f, 0), "#F2C14E", ink: 2);
        plug.Show("Rubber", Forms.Cone(0.05f, 0.05f, 0.036f, 0.01f, 24), new(0, -0.12f, 0), "#E8546A", ink: 3);
        BathroomLook.PutShower(new("Shower", wall) { LocalPosition = new(-0.2f, 1.66f, -0.3f), LocalScale = new(1.3f) });
        new SceneObject("Bubbles", all) { LocalPosition = new(0, 0.7f, -0.1f) }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Rate, p.Life, p.Ahead) = (Media.Find<Picture>(Pictures.SoapBubble), 2.4f, (3, 4.5f), 4);
            p.Shape = EmitShape.Box(1.9f, 0.1f);
            p.Speed = (0.05f, 0.15f);
            p.Pull = new(0, 0.06f, 0);
            p.Sway = 0.2f;
            p.Size = (0.05f, 0.13f);
        });
    }

    public override void PlayJoke()
    {
        water.Drain();
        foam.MoveBy(new(0, -0.3f, 0), 2.4f, ownAxes: true).Ease(Ease.QuadIn);
        foam.ScaleTo(0.5f, 2.4f).Ease(Ease.QuadIn);
        foreach (var friend in friends) friend.Do("Look");
        After(2.6f, () =>
        {
            plug.ScaleTo(1.2f, 0.3f).Ease(Ease.BackOut);
            duck.PunchMove(new(0, 0.25f, 0), 0.6f);
            duck.PlayOnce(Sounds.Quack_1);
        });
        After(3.2f, () =>
        {
            foreach (var friend in friends) friend.Do("Laugh");
        });
    }
}
