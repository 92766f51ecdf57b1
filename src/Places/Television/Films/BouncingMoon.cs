/*
 * Lays down a short cartoon in a single Build: scenery first, then the cues for a bouncing ball
 * and for Zimble, each with its second.
 */
using Game.Characters.Faces;
using Game.Video;

namespace Places.Television.Films;

/// <summary>Stands in until there are real films: Zimble greets a ball.</summary>
public sealed class BouncingMoon : Cartoon
{
    protected override void Build()
    {
        Shine("#FFF4E0", "#C8B4F0");
        Show(Pictures.HillsFar, 0, 0.5f, -90);
        Show(Pictures.HillsMid, 0, -0.8f, -80);
        Show(Pictures.Lawn, 0, -3, -50);
        var ball = Show(Pictures.BeachBall, -7, -2, 40);
        var zimble = Friend(CharacterNamesEnum.Zimble, 2, -4, 20);
        // Eight throws of 1.4 s, one every 1.5 s, each 1.6 further right: the first lands at -5.4,
        // the last at 5.8 after 12.4 s.
        for (var i = 0; i < 8; i++) Throw(0.5f + i * 1.5f, ball, -7 + (i + 1) * 1.6f, -2, 3, 1.4f);
        Turn(0.5f, ball, -720, 12);
        for (var i = 0; i < 8; i++) Hear(0.5f + i * 1.5f, Sounds.Boing_1);
        Gesture(2, zimble, GestureTypeEnum.WavingHands);
        Say(3, zimble, "Common.SpeechRecognition.Zimble.vot_chto_ya_nashel");
        Feel(5, zimble, EmotionTypeEnum.Joy);
        End(20);
    }
}
