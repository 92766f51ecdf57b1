using Game.Audio;

namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>What stands and hangs around the cars. All of it answers a finger.</summary>
public sealed partial class RescuoMenuScene
{
    /// <summary>The sky, and a sun that is still half asleep.</summary>
    void Morning()
    {
        garage.AddPivoted(Pictures.GarageMorning, 0, 0);
        garage.AddImage(Pictures.MorningRays, -820, 400).Object.Add<Whirl>(w => (w.Calm, w.Sound) = (6, Media.Find<Sound>(Sounds.Sparkle)));
        garage.AddImage(Pictures.MorningSun, -610, 425).Object.Add<Breathing>(b => b.Seconds = 4);
    }

    HangingLamp Lamp(float x)
    {
        var beam = garage.AddPivoted(Pictures.GarageBeam, x, 170);
        beam.Glow = 0.4f;
        var lamp = garage.AddPivoted(Pictures.GarageLamp, x, 352);
        lamp.TakesTouches = true;
        lamp.Object.Name = x < 0 ? "LeftLamp" : "RightLamp";
        return lamp.Object.Add<HangingLamp>(l => l.Beam = beam);
    }

    /// <summary>On the back wall: the radio is the switch of the music, and a horn with a carrot that of all that jingles.</summary>
    MainMenu Toys(SceneObject menu)
    {
        var radio = garage.AddPivoted(Pictures.GarageRadio, 0, 98);
        radio.TakesTouches = true;
        (radio.Object.Name, radio.Object.LocalScale) = ("Radio", new(0.85f));
        var music = radio.Object.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume, s.Group) = (Media.Find<Sound>(Sounds.Music_Garage_1), true, 0.5f, MusicService.PlaceGroup));
        var notes = Put("Notes", radio.Object);
        notes.LocalPosition = new(0, 170, 0);
        var flying = notes.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.RadioNote);
            p.Rate = 0.9f; p.Life = (1.8f, 2.6f); p.Shape = EmitShape.Fan(80, 30); p.Speed = (50, 90); p.Sway = 30; p.Pull = new(0, 12, 0);
            p.Size = (38, 56); p.Angle = (-18, 18); p.Colors = Recipes.Party; p.ColorOverLife = Gradient.Of("#FFFFFF00 #FFFFFF #FFFFFF #FFFFFF00");
        });
        radio.Object.Add<SingingRadio>(r => (r.Music, r.Notes) = (music, flying));
        var musicSwitch = radio.Object.Add<Toggle>(t => t.Value = true);

        var horn = garage.AddImage(Pictures.WallHorn, 226, 190, 0.78f);
        horn.TakesTouches = true;
        var soundSwitch = horn.Object.Add<Toggle>(t => t.Value = true);
        var carrot = horn.Object.AddImage(Pictures.HornCarrot, -52, 0).Object;
        carrot.Active = false;

        var sounds = menu.Add<MainMenu>(m => (m.musicPlayer, m.soundPlayer, m.musicToggleUI, m.soundToggleUI) = (music, horn.Object.Add<Speaker>(), musicSwitch, soundSwitch));
        musicSwitch.Changed += sounds.SetMusicActive;
        soundSwitch.Changed += on =>
        {
            carrot.Active = !on;
            sounds.SetSoundActive(on);
            sounds.PlaySound(Media.Find<Sound>(Sounds.Horn_1));
        };
        var chime = Spot("Chime", garage, -236, 262);
        chime.LocalScale = new(0.78f);
        chime.Add<KeyChime>(c => c.Menu = sounds);
        return sounds;
    }

    /// <summary>A kitten has found the best bed in the garage.</summary>
    void Bed()
    {
        var bed = garage.AddPivoted(Pictures.TyreBed, 4, -250).Object;
        bed.AddPivoted(Pictures.KittenAsleep, 0, 72).Object.Add<SleepyKitten>();
    }

    void Chimney()
    {
        var chimney = garage.AddPivoted(Pictures.HillChimney, 560, 372);
        chimney.TakesTouches = true;
        chimney.Object.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Horn_2));
        var smoke = Put("Smoke", chimney.Object);
        (smoke.LocalPosition, smoke.LocalScale) = (new(0, 140, 0), new(90));
        smoke.Add<ParticleSource>(p =>
        {
            Recipes.Smoke(p);
            (p.Rate, p.Ahead) = (1.6f, 3);
        });
    }
}
