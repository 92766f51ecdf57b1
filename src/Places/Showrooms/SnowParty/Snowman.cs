/*
 * Models a snowman, a hare and a penguin from simple forms and animates the snowman's nose and
 * hat. OnWake builds the snowman and puts the movement effects on nose and hat; LoseNose and
 * TossHat later only trigger them. PutHare and PutPenguin need just the object and its parent, so
 * they may run before OnWake. LoseNose needs both OnWake and PutHare to have run, because the
 * carrot flies to Hare. Faces of snowman and hare look towards negative z.
 */
using Game.Effects.Followers;

namespace Places.Showrooms.SnowParty;

/// <summary>A snowman whose carrot nose is eaten by a hare.</summary>
public sealed class Snowman : Component
{
    /// <summary>
    /// Distance of the nose from the middle of the head. OnWake and Eat share it, so the new carrot
    /// sits exactly where the old one was.
    /// </summary>
    const float Nose = 0.2f;

    SceneObject nose = null!, hat = null!;
    /// <summary>
    /// True from the throw until the new carrot has popped out.
    /// </summary>
    bool eaten;

    public SceneObject Head { get; private set; } = null!;
    public SceneObject Hare { get; private set; } = null!;

    public override void OnWake()
    {
        var body = new SceneObject("Body", Object);
        body.Add<Breathing>(b => b.Depth = 0.015f);
        body.Add<Shadow>(s => s.Size = new(0.55f, 0.35f));
        Ball("Belly", 0.4f, 0.34f);
        Ball("Chest", 0.29f, 0.84f);
        Head = new SceneObject("Head", body) { LocalPosition = new(0, 1.22f, 0) };
        // The radius 0.225 decides where the face goes: an eye at (0.08, 0.05, -0.205) is about
        // 0.226 from the middle, so it sits on the surface. Whoever resizes the ball must move the
        // face too.
        Head.Show("Ball", Forms.Ball(0.225f), default, "#FFFFFF");
        foreach (var side in new[] { -1, 1 })
        {
            Head.Show("Eye", Forms.Ball(0.03f, 20), new(side * 0.08f, 0.05f, -0.205f), "#2C3263", ink: 0);
            Head.Show("Cheek", Forms.Ball(0.035f, 16), new(side * 0.14f, -0.03f, -0.17f), "#FFB7CE", ink: 0).LocalScale = new(1, 0.7f, 0.4f);
            body.Show("Arm", Forms.Tube([new(side * 0.24f, 0.88f, 0), new(side * 0.45f, 1, -0.03f), new(side * 0.6f, 1.17f, -0.05f)], t => 0.026f - 0.01f * t, 10), default, "#8C5A48", ink: 4);
        }
        // The square lifts the corners: the middle dot is at -0.095, the outer ones at -0.095 + 4
        // * 0.008 = -0.063.
        for (var i = -2; i <= 2; i++) Head.Show("Smile", Forms.Ball(0.013f, 12), new(i * 0.032f, -0.095f + i * i * 0.008f, -0.207f), "#2C3263", ink: 0);
        for (var i = 0; i < 3; i++) body.Show("Button", Forms.Ball(0.03f, 16), new(0, 0.95f - i * 0.13f, i == 2 ? -0.33f : -0.27f), i == 1 ? "#FFD95E" : "#FF7FB0", ink: 3);
        // Takes 33 points for 32 steps, so the last point falls on the first and the ring closes.
        body.Show("Scarf", Forms.Tube([.. Enumerable.Range(0, 33).Select(i => new Vector3(MathF.Sin(i * MathF.Tau / 32) * 0.2f, 1.05f, MathF.Cos(i * MathF.Tau / 32) * 0.2f))], _ => 0.05f, 12), default, "#4CC3F7");
        body.Show("End", Forms.Box(new(0.1f, 0.3f, 0.05f), 0.02f), new(0.14f, 0.9f, -0.26f), "#4CC3F7").LocalAngles = new(0, 0, 12);

        // TossHat puts the hat back to this same position, so both places must be changed
        // together.
        hat = new SceneObject("Hat", Head) { LocalPosition = new(0.03f, 0.19f, 0), LocalAngles = new(0, 0, -8) };
        hat.Show("Cone", Forms.Cone(0.14f, 0.32f, 0.01f, 0.02f), new(0, 0.15f, 0), "#FF7FB0");
        hat.Show("Band", Forms.Cone(0.115f, 0.06f, 0.092f, 0.01f), new(0, 0.1f, 0), "#FFE27A", ink: 0);
        hat.Show("Bobble", Forms.Ball(0.05f, 20), new(0, 0.33f, 0), "#8FE3FF");
        hat.Add<MoveEffect>(m => m.speed = 1.2f);
        nose = new SceneObject("Nose", Head) { LocalPosition = new(0, 0, -Nose) };
        nose.Show("Carrot", Forms.Cone(0.042f, 0.24f, 0.008f, 0.01f, 20), new(0, 0, -0.1f), "#FF8A3C", ink: 4).LocalAngles = new(-90, 0, 0);
        nose.Add<BumpEffect>(b => b.particleEffectPref = Bursts.Tap);
        nose.Add<ParabolicMoveEffect>(m => m.addHeight = 0.9f);

        void Ball(string name, float size, float y) => body.Show(name, Forms.Ball(size, 40), new(0, y, 0), "#FFFFFF");
    }

    /// <summary>The hare sits behind a heap of snow and waits.</summary>
    public void PutHare(Vector3 place)
    {
        // The hare hangs beside the snowman, not under him, so hiding or moving the snowman leaves
        // it alone.
        Hare = new SceneObject("Hare", Object.Parent) { Position = place };
        Hare.Show("Heap", Forms.Ball(0.36f, 40), new(0, -0.06f, -0.2f), "#EEF1FF", ink: 3).LocalScale = new(1.3f, 0.62f, 0.6f);
        // Must keep the name Head, because Eat finds it by that name to shake it.
        var hare = new SceneObject("Head", Hare) { LocalPosition = new(0, 0.3f, 0) };
        hare.Add<Breathing>(b => (b.Depth, b.Rock, b.Seconds) = (0.04f, 5, 1.8f));
        hare.Show("Ball", Forms.Ball(0.16f, 32), default, "#D9C3B4");
        hare.Show("Snout", Forms.Ball(0.07f, 24), new(0, -0.04f, -0.12f), "#FFF6EC", ink: 2).LocalScale = new(1.2f, 0.8f, 0.8f);
        hare.Show("Tip", Forms.Ball(0.02f, 12), new(0, 0, -0.185f), "#FF8FA8", ink: 0);
        foreach (var side in new[] { -1, 1 })
        {
            hare.Show("Eye", Forms.Ball(0.027f, 16), new(side * 0.065f, 0.04f, -0.14f), "#2C2440", ink: 0);
            var ear = new SceneObject("Ear", hare) { LocalPosition = new(side * 0.07f, 0.12f, 0.02f), LocalAngles = new(0, 0, side * -10) };
            ear.Show("Out", Forms.Capsule(0.045f, 0.34f, 20), new(0, 0.13f, 0), "#D9C3B4").LocalScale = new(1, 1, 0.6f);
            ear.Show("In", Forms.Capsule(0.024f, 0.24f, 16), new(0, 0.13f, -0.022f), "#FFB7C6", ink: 0).LocalScale = new(1, 1, 0.4f);
        }
    }

    /// <summary>A penguin walks around him all evening.</summary>
    public void PutPenguin()
    {
        // The penguin's face and belly are on the positive z side, opposite to the snowman's.
        var penguin = new SceneObject("Penguin", Object.Parent) { LocalScale = new(0.8f) };
        penguin.Add<Shadow>(s => s.Size = new(0.16f, 0.12f));
        var body = new SceneObject("Body", penguin);
        body.Add<Breathing>(b => (b.Rock, b.Seconds) = (9, 0.35f));
        body.Show("Coat", Forms.Capsule(0.14f, 0.42f), new(0, 0.23f, 0), "#3D4A9C");
        body.Show("Belly", Forms.Capsule(0.105f, 0.34f), new(0, 0.2f, 0.05f), "#FFFFFF", ink: 0);
        body.Show("Beak", Forms.Cone(0.035f, 0.09f, 0.005f, 0.008f, 16), new(0, 0.33f, 0.16f), "#FFB03D", ink: 3).LocalAngles = new(90, 0, 0);
        foreach (var side in new[] { -1, 1 })
        {
            body.Show("Eye", Forms.Ball(0.018f, 12), new(side * 0.05f, 0.37f, 0.125f), "#1E2350", ink: 0);
            body.Show("Foot", Forms.Ball(0.05f, 16), new(side * 0.06f, 0.015f, 0.06f), "#FFB03D", ink: 3).LocalScale = new(1, 0.5f, 1.4f);
        }
        // Eight posts form an ellipse around the snowman, 0.95 to each side and in z from -0.45 to
        // 0.75; the first is behind him. The query creates objects while it is read, so it must be
        // read only once, as the path below does.
        var around = Enumerable.Range(0, 8).Select(i => new SceneObject("Post", Object) { LocalPosition = new(MathF.Sin(i * MathF.Tau / 8) * 0.95f, 0, 0.15f + MathF.Cos(i * MathF.Tau / 8) * 0.6f) });
        penguin.Add<PatrollEffect>(p =>
        {
            p.path = [.. around];
            p.autoStart = true;
            p.rotate = true;
            p.speed = 0.4f;
            p.startPointIndex = 0;
        });
    }

    /// <summary>The hare gets the carrot, and a new one grows.</summary>
    public void LoseNose()
    {
        // Ignores calls while the carrot flies or grows again. Otherwise Eat would be attached
        // twice to the same flight.
        if (eaten) return;
        eaten = true;
        Say(Sounds.Throw);
        var flight = nose.Get<ParabolicMoveEffect>()!;
        flight.OnEffectComplete += Eat;
        // Aims at the hare's snout, which is 0.3 - 0.04 = 0.26 above its place. Eat is attached
        // before the start so that it can't miss the end.
        flight.MoveTo(Hare.Position + new Vector3(0, 0.25f, -0.22f), 0.9f, 1);

        void Eat(IEffectComplete effect)
        {
            // The same effect object serves each flight, so Eat must detach itself or it would run
            // twice next time.
            effect.OnEffectComplete -= Eat;
            Say(Sounds.Munch_1);
            Hare.Find("Head")!.Punch(new Vector3(0.12f, -0.2f, 0.1f), 0.9f);
            (nose.LocalPosition, nose.LocalScale) = (new(0, 0, -Nose), default);
            // Until this timer ends, the same nose object waits at its old place with scale zero.
            // The bump brings it back, and only then may it be thrown again.
            After(0.8f, () =>
            {
                Say(Sounds.Pop_1);
                nose.Get<BumpEffect>()!.Bump();
                eaten = false;
            });
        }
    }

    /// <summary>His hat jumps up and comes down again.</summary>
    public void TossHat()
    {
        Say(Sounds.Boing_1);
        var toss = hat.Get<MoveEffect>()!;
        // Stopping and resetting come first, since the target is measured from the hat's position.
        // So it is y = 0.19 + 0.55 = 0.74 even when the hat is tossed again in mid-air.
        toss.Cancel();
        hat.LocalPosition = new(0.03f, 0.19f, 0);
        toss.targetPoint = hat.LocalPosition + new Vector3(0, 0.55f, 0);
        toss.MoveFrom();
    }

    public void Say(string sound) => Object.PlayOnce(sound);

    /// <summary>The usual bursts suit things of two metres. Here everything is smaller.</summary>
    public static Template Small(Template burst, float size = 0.3f) => new(burst.Name, () =>
    {
        // Runs for each new burst and sizes only that copy, so the shared template keeps its
        // scale. The size replaces the burst's own scale and doesn't multiply it.
        var small = burst.Create();
        small.LocalScale = new(size);
        return small;
    });
}
