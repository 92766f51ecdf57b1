using Game.Characters.Faces;
using Game.Effects;

namespace Game.Characters.Friends;

/// <summary>What comes out of the friends or floats over them: tears, water after the shower, pictures of what they feel.</summary>
static class Extras
{
    public static SceneObject Tears(SceneObject eye)
    {
        var emitter = new SceneObject("Tears", eye) { LocalPosition = new(0, -0.02f, 0.08f) };
        emitter.Add<ParticleSource>(p =>
        {
            p.PlaysItself = false;
            p.Rate = 14;
            p.Most = 0;
            p.Life = (0.6f, 0.9f);
            p.Tint = Color.Of("#8FD8FF");
            (p.Shape, p.Speed, p.Pull, p.Size) = (EmitShape.Fan(40, 0.01f), (0.2f, 0.5f), new(0, -3, 0), (0.025f, 0.045f));
        });
        return emitter;
    }

    /// <summary>Drops that run off a part of a wet body.</summary>
    public static ParticleSource Water(SceneObject part, Vector3 at, float width) => new SceneObject("Water", part) { LocalPosition = at }.Add<ParticleSource>(p =>
    {
        p.Picture = Media.Find<Picture>(Pictures.Drop);
        (p.PlaysItself, p.Rate, p.Life, p.Tint) = (false, 7, (0.45f, 0.7f), Color.Of("#9ADFFF"));
        (p.Shape, p.Speed, p.Pull, p.Size) = (EmitShape.Fan(150, width), (0.05f, 0.2f), new(0, -3, 0), (0.02f, 0.045f));
    });

    static readonly Material BubbleSkin = new() { Color = Color.Of("#FFFFFF"), Ink = 4, Gloss = 0.5f, Rim = 0.2f, Glow = 0.35f },
        SelectedBubbleSkin = new() { Color = Color.Of("#FFE07A"), Ink = 4, Gloss = 0.5f, Rim = 0.2f, Glow = 0.35f },
        Grumble = new() { Color = Color.Of("#C8433F"), Ink = 0, Rim = 0, Gloss = 0 };
    /// <summary>The middle of the face in the bubble.</summary>
    static readonly Vector3 Inside = new(0, 0.065f, -0.065f);

    /// <summary>A bubble with an angry face beside the head, for a friend who was touched too often.</summary>
    public static void Protest(SceneObject friend, SceneObject head, float above)
    {
        var bubble = new SceneObject("Bubble", friend);
        var tail = new SceneObject("Tail", bubble);
        Ball(bubble, new(0, 0.06f, 0), new(0.4f, 0.33f, 0.12f));
        Ball(tail, new(-0.16f, -0.11f, 0), new(0.08f));
        Ball(tail, new(-0.195f, -0.165f, 0), new(0.045f));
        foreach (var side in new[] { -1, 1 })
        {
            Stroke([new(0.09f, 0.05f), new(0.025f, 0.015f)], side);
            var eye = Show("Eye", Forms.Ball(0.018f, 16), Grumble);
            (eye.LocalPosition, eye.LocalScale) = (Inside + new Vector3(side * 0.055f, 0, 0), new(1, 1.2f, 0.5f));
        }
        Stroke([.. Enumerable.Range(0, 13).Select(i => new Vector2(i / 6f - 1, 0)).Select(v => new Vector2(v.X * 0.055f, -0.065f - v.X * v.X * 0.03f))]);
        friend.Add<BubbleEffect>(b =>
        {
            (b.bubble, b.tail) = (bubble, tail);
            b.target = head;
            b.offset = new(0.37f, above, -0.2f);
            b.defaultMaterial = BubbleSkin;
            b.selectedMaterial = SelectedBubbleSkin;
        });

        void Stroke(Vector2[] line, int side = 1) =>
            Show("Stroke", Forms.Tube([.. line.Select(p => Inside + new Vector3(p.X * side, p.Y, 0))], _ => 0.011f, 8), Grumble);
        void Ball(SceneObject whole, Vector3 at, Vector3 size)
        {
            var ball = Show("Ball", Forms.Ball(), BubbleSkin, whole);
            (ball.LocalPosition, ball.LocalScale) = (at, size);
        }
        SceneObject Show(string name, Mesh mesh, Material material, SceneObject? whole = null)
        {
            var part = new SceneObject(name, whole ?? bubble);
            part.Add<Model>(m => (m.Mesh, m.Material) = (mesh, material));
            return part;
        }
    }

    /// <summary>Floats over the head and shows one feeling at a time.</summary>
    public static EmotionImageEffect Thoughts(SceneObject friend, SceneObject head, float above)
    {
        var thoughts = new SceneObject("EmotionImage", friend) { Position = head.Position + new Vector3(0, above, 0) };
        thoughts.Add<Follower>(f => (f.Leader, f.Lag) = (head, 0.12f));
        return thoughts.Add<EmotionImageEffect>(e => e.EmotionImages =
        [
            Image(EmotionTypeEnum.Joy, Pictures.Heart), Image(EmotionTypeEnum.Excitation, Pictures.Star), Image(EmotionTypeEnum.Interest, Pictures.Note, "#6FD6FF"),
            Image(EmotionTypeEnum.Surprise, Pictures.Spark, "#FFD84D"), Image(EmotionTypeEnum.Shock, Pictures.SignBolt), Image(EmotionTypeEnum.Rage, Pictures.SignAnger),
            Image(EmotionTypeEnum.Sad, Pictures.Drop, "#7CCBF2"), Image(EmotionTypeEnum.Grief, Pictures.SignRainCloud), Image(EmotionTypeEnum.Shame, Pictures.LittleHeart, "#FF9EB5"),
            Image(EmotionTypeEnum.Bored, Pictures.SignDots), Image(EmotionTypeEnum.Contempt, Pictures.SignEye), Image(EmotionTypeEnum.Disgust, Pictures.SignStink)
        ]);

        EmotionImageSettings Image(EmotionTypeEnum feeling, string picture, string tint = "#FFFFFF") => new(feeling, new($"{feeling}Image", () =>
        {
            var image = new SceneObject($"{feeling}Image");
            var shown = new SceneObject("Picture", image);
            var drawn = Media.Find<Picture>(picture)!;
            shown.Add<Sprite>(s => (s.Picture, s.Tint) = (drawn, Color.Of(tint)));
            shown.LocalScale = new(0.26f / drawn.Size.Y);
            shown.Add<Breathing>(b => (b.Float, b.Rock, b.Depth, b.Seconds) = (0.02f, 6, 0.05f, 1.4f));
            return image;
        }), new(0, above, 0));
    }
}
