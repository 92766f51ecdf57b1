namespace Studio.Sound;

static partial class Effects
{
    /// <summary>Bristles full of paint: there, and a shorter way back.</summary>
    static Wave Stroke(double up) => Mix(0.6, (0, Air(700 * up, 2300 * up, 0.2, 0.55)), (0.05, Slide(260 * up, 420 * up, 0.1, 0.2)), (0.2, Air(2400 * up, 900 * up, 0.2, 0.5)), (0.24, Slide(430 * up, 250 * up, 0.09, 0.2)));

    /// <summary>Wet snow that gives way, and the water in it.</summary>
    static Wave Slush(double up) => Mix(0.6, (0, Air(2900 * up, 1100 * up, 0.07, 0.5)), (0.06, Air(3300 * up, 1300 * up, 0.09, 0.6)), (0.14, Air(2500 * up, 800 * up, 0.16, 0.5)), (0.08, Slide(330 * up, 820 * up, 0.06, 0.35)), (0.22, Slide(420 * up, 1150 * up, 0.05, 0.28)));
}
