/*
 * Builds gift boxes out of simple shapes and wires them up for the unlocking scene. Wrap makes
 * only the visible parcel, which ParcelWood also uses for its far parcels. Create puts such a
 * parcel into a sleeping box, adds sound, touch and animation, and makes the picture beside it.
 * Hold comes later, when the content is known, and swaps the animator's plan for a fitting one.
 */
using Game.Ui.Gifts;

namespace Places.Stories.UnlockContent;

/// <summary>A parcel with a bow, eyes in the dark below its lid, and the balloon on which it comes down. With it comes the picture that is inside.</summary>
public sealed class GiftBox : Component
{
    /// <summary>
    /// Full measures of the body. Lid, bands and the places of the parts are derived from them, but
    /// the clips in BoxManners and the touch shape have numbers of their own.
    /// </summary>
    const float Wide = 0.36f, Tall = 0.27f;

    static readonly (string Paper, string Ribbon)[] Wrappings = [("#FF7A8A", "#FFE27A"), ("#57C7E8", "#FFFFFF"), ("#FFC24D", "#E8577E"), ("#9C86EE", "#8CF0C8"), ("#6FD082", "#FF8F5C")];
    /// <summary>
    /// Made once and shared by all parcels. The bands are a few thousandths larger than what they
    /// wrap, since surfaces at the same depth would flicker.
    /// </summary>
    static readonly Mesh Body = Forms.Box(new(Wide, Tall, Wide), 0.03f), Lid = Forms.Box(new(Wide + 0.05f, 0.075f, Wide + 0.05f), 0.025f), Band = Forms.Box(new(0.075f, Tall + 0.004f, Wide + 0.012f), 0.012f),
        LidBand = Forms.Box(new(0.08f, 0.074f, Wide + 0.062f), 0.02f), Dark = Forms.Box(new(Wide - 0.04f, 0.01f, Wide - 0.04f), 0.004f), Loop = Forms.Ball(0.07f, 20), Skin = Forms.Ball(0.17f, 28),
        Eye = Forms.Ball(0.035f, 16), Pupil = Forms.Ball(0.018f, 12), Thread = Forms.Cylinder(0.005f, 0.36f, 0.002f, 8);

    /// <summary>Moves like what is in it.</summary>
    public void Hold(string content) => Object.GetBelow<Animator>(sleeping: true)!.Plan = BoxManners.For(content);

    /// <summary>Only what is seen; an animator can move its parts.</summary>
    public static SceneObject Wrap(SceneObject under, int wrapping)
    {
        // Starts over after the last pair: with five of them, wrapping 7 looks like 2. The number
        // must not be negative.
        var (paper, ribbon) = Wrappings[wrapping % Wrappings.Length];
        var parcel = new SceneObject("Parcel", under);
        parcel.Show("Body", Body, new(0, Tall / 2, 0), paper, ink: 4);
        parcel.Show("Band", Band, new(0, Tall / 2, 0), ribbon, ink: 2);
        parcel.Show("Inside", Dark, new(0, Tall, 0), "#4A2F57", ink: 0);
        // The eyes wait at 0.22, below the rim at 0.27. Peeks lifts them by 0.085 to 0.305, just
        // above it.
        var eyes = new SceneObject("Eyes", parcel) { LocalPosition = new(0, Tall - 0.05f, -0.12f) };
        foreach (var side in new[] { -1, 1 })
        {
            eyes.Show("Eye", Eye, new(side * 0.045f, 0, 0), "#FFFFFF", ink: 2, glow: 0.4f);
            eyes.Show("Pupil", Pupil, new(side * 0.045f, 0.004f, -0.024f), "#3A2350", ink: 0);
        }
        // The pivot lies on the back edge, so that turning around x opens the lid like a hinge.
        // That is why its parts are moved forward by half the width again.
        var lid = new SceneObject("Lid", parcel) { LocalPosition = new(0, Tall, Wide / 2) };
        lid.Show("Top", Lid, new(0, 0.03f, -Wide / 2), paper, ink: 4);
        lid.Show("LidBand", LidBand, new(0, 0.036f, -Wide / 2), ribbon, ink: 2);
        lid.Show("Under", Dark, new(0, -0.008f, -Wide / 2), "#4A2F57", ink: 0);
        foreach (var side in new[] { -1, 1 })
        {
            var loop = lid.Show("Bow", Loop, new(side * 0.075f, 0.115f, -Wide / 2), ribbon, ink: 3);
            (loop.LocalScale, loop.LocalAngles) = (new(1.15f, 0.7f, 0.6f), new(0, 0, side * 24));
        }
        // The pupil's ball once more, 1.7 times as large.
        lid.Show("Knot", Pupil, new(0, 0.095f, -Wide / 2), ribbon, ink: 3).LocalScale = new(1.7f);

        // Thread and skin hang on one object, so a clip or FarParcel can make both vanish with a
        // single switch.
        var balloon = new SceneObject("Balloon", parcel) { LocalPosition = new(0, Tall + 0.1f, 0) };
        balloon.Show("Thread", Thread, new(0, 0.18f, 0), "#FFFFFF", ink: 0);
        balloon.Show("Skin", Skin, new(0, 0.52f, 0), ribbon, ink: 4).LocalScale = new(1, 1.18f, 1);
        return parcel;
    }

    /// <summary>The whole box, asleep. Its picture hangs beside it, so that it stays when the box has shrunk away.</summary>
    public static UnlockContentSceneBox Create(SceneObject clearing, int wrapping)
    {
        // Far below what the child sees, until it is shown.
        var picture = new SceneObject($"Picture{wrapping + 1}", clearing) { LocalPosition = new(0, -10, 0), LocalScale = new(0.1f) };
        // The picture itself is awake from the start; only this child with the sprite is hidden.
        // It is handed to the button below as its RewardButton.
        var shown = new SceneObject("Shown", picture) { Active = false };
        shown.Add<Sprite>(s => (s.Picture, s.DrawnSize) = (Media.Find<Picture>(Pictures.PlaceholderGame), new(2.9f)));
        picture.Add<BoxShape>(b => b.Size = new(3.1f, 3.1f, 0.1f));
        picture.Add<InteractableObject>();
        picture.Add<Speaker>();

        // As the box starts asleep, Hold has to look for sleeping animators too.
        var box = new SceneObject($"Box{wrapping + 1}", clearing) { Active = false };
        var parcel = Wrap(box, wrapping);
        // Has to come before the event handler and the scene box, which both fetch this speaker.
        box.Add<Speaker>(s => s.Volume = 0.6f);
        parcel.Add<Shadow>(s => s.Size = new(0.27f, 0.2f));
        box.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.22f, 0), new(0.46f, 0.5f, 0.4f)));
        box.Add<InteractableObject>();
        box.Add<GiftBox>();
        parcel.Add<UnlockContentBoxAnimEventHandler>(h => h.source = box.Get<Speaker>()!);
        // The empty name gives the usual hopping until Hold is called. The button is made before
        // the tween control, because that takes it from b.OpentContentBtn.
        return box.Add<UnlockContentSceneBox>(b =>
        {
            (b.anim, b.source, b.openEffect) = (parcel.Add<Animator>(a => a.Plan = BoxManners.For("")), box.Get<Speaker>()!, Confetti(box, Tall, 0.16f));
            (b.fall1Clip, b.fall2Clip, b.openClip) = (Media.Find<Sound>(Sounds.BoxFalls), Media.Find<Sound>(Sounds.Land), Media.Find<Sound>(Sounds.Boing_1));
            b.OpentContentBtn = picture.Add<UnlockContentOpenContentBtn>(p => (p.RewardButton, p.clickEffect, p.clickClip, p.source) = (shown, Confetti(picture, 0, 0.9f), Media.Find<Sound>(Sounds.Right), picture.Get<Speaker>()));
            b.tweenAnimControl = box.Add<UnlockContentBoxAnimControl>(a => (a.openEffectTemplate, a.openEffectSpawnPoint, a.openContentBtnAnimControl) = (Bursts.Stars, picture, b.OpentContentBtn));
        });

        static ParticleSource Confetti(SceneObject under, float up, float size) => new SceneObject("Confetti", under) { LocalPosition = new(0, up, 0), LocalScale = new(size) }.Add<ParticleSource>(p =>
        {
            // The recipe comes first, so that the two settings after it have the last word: no
            // start by itself, and one burst of 40 at time 0.
            Recipes.Confetti(p);
            (p.PlaysItself, p.Bursts) = (false, [(0, 40)]);
        });
    }
}
