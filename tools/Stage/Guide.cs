namespace Stage;

/// <summary>What ./stage can do. An option that isn't named here is refused.</summary>
static class Guide
{
    public const string Text = """
        ./stage list                                  every scene and block, one a line
        ./stage run NAME [--seconds 5] [--hands FILE] [--png OUT.png@3.5 [--png ...]] [--sound OUT.wav] [--heard] [--seed N] [--size 1280x720] [--server full|small [--away 8-14]]
                                                      pictures of some moments, and what the child hears: 800 samples for each frame;
                                                      with --heard each spoken line, which of them came too often, were cut off or began while somebody spoke, and how long the child was left alone;
                                                      with a server of its own, which may go away for a while
        ./stage film NAME OUT.webp [--hands FILE] [--from 0.5] [--seconds 4] [--rate 15] [--size 640x360] [--quality 70]
        ./stage strip NAME OUT.png [--hands FILE] [--from 0.5] [--every 0.1] [--count 16] [--columns 8] [--crop 0.3,0,0.4,1] [--wide 240]
                                                      moments of a motion side by side
        ./stage photo NAME OUT.png [--at 12.5] [--crop 0.3,0.1,0.4,0.8] [--hands FILE] [--film]
                                                      the small framed picture by which a child chooses a story, a game or a film
        ./stage page NAME OUT.png [--at 12.5] [--crop 0.3,0.1,0.6,0.6] [--without Fish,Lamp] [--hands FILE]
                                                      a colouring page of this moment: its lines, its regions as OUTRegions.png, and in Icons how it looks when it is full
        ./stage gallery DIR [NAME ...] [--keep yes]   a picture of each and one sheet of all; it tells when one of the scenes in tools/Stage/Looks looks different than before,
                                                      and with --keep that is how they should look from now on; the first scene is drawn once more at the end, and must look as before
        ./stage monkey [--minutes 60] [--seconds 20 --each] [--seed N] [--patient] [NAME ...]
                                                      a child's taps and drags in fast time, shared out or for each scene; a patient child
                                                      only does what the hint hand shows
        ./stage clumsy NAME [--seeds 20] [--seed N] [--wrong] [--clumsy slow] [--jobs 4] [--seconds 600]
                                                      small hands play a game to its end, again and again: how long it took them, how long they were left alone, their stars, their mistakes;
                                                      the more jobs, the faster
        ./stage bench [NAME] [--hands FILE] [--from 5] [--size 1280x720]
                                                      time and memory per frame, for ten seconds after the fifth or another one; with a size also of drawing it: GALLIUM_NOOP=1 leaves out the card's part
        ./stage clips                                 motions of the friends that nobody has made yet, and what stands in for them
        ./stage dots OUT.png [ANIMAL ...] [--keep yes] [--photo yes]
                                                      finds the dots by which a child connects an animal, and draws the bare lines of all, or the animals below them;
                                                      with --keep it only draws what stands in the files
        ./stage poses OUT.png CLIP-OR-FAMILY ... [--who Zimble,Red] [--count 10] [--turn 25] [--from 0] [--till 1] [--wide 150] [--moment 0.4] [--over Sit]
                                                      motions of the friends as rows of poses, or one moment of each
        Sheets whose name ends in .jpg are written as JPEG, for the guides.
        The name of a block (a file in media/Flow/Blocks) starts the whole app with it; other scenes open alone.
        --touch with run and gallery draws a line around everything that hears fingers, a red one around what is too low for small hands.
        --patient with run, film, photo and strip is a child who does what the hint hand shows.
        --clumsy slow (four years old) or dreamy (three) with the same commands is a child who does what the game wants, but late, and beside it. --clumsy taps only
        taps, also what should be dragged, until the hint hand has shown him how. --clumsy clings can't let go of the friends for five minutes, and else does
        what the hint hand shows; --clumsy restless never keeps still, touches everything, and lets go too early. --wrong errs every other time; without --clumsy he has a sure hand.
        Whoever shall play from the garage on begins with Root: a child in Splash stays behind there.
        --cuddles with run, film, photo, strip and clumsy touches a friend in the middle of each thing that he tells or does, so that it begins anew, up to three times.
        --level 2 with any of them begins a block with the second entry of its "next" lists.
        --russian with any of them lets the friends speak Russian.
        --hour 21 with any of them begins at that time of day; else it is ten in the morning.
        --bedtime 240 with any of them: parents have set a limit, and so many seconds after the start the friends go to bed.
        --car 0 to 3 with any of them is a player who has chosen this car.
        --hat ChefHat with any of them: Zimble wears it wherever he wears his own.
        --log with any of them also prints what the game tells about itself, not only warnings and errors.
        --dev with any of them switches the developers' mode on: panels on F1, progress of loading, and the whole log.

        A hands file has a line for each touch: when, what, where.
            0.5 tap Flower
            1.2 tap 960 540
            2   drag Ball -> Basket in 0.8
            2   drag Zimble -> 300 900 -> 900 900 -> 600 500 in 0.3      each leg lasts so long
            2   drag 100 200 -> 300 400 finger 1
            3   key Space
            4   type Anna
        Numbers are a place on the screen, which is 1920 wide and 1080 high, counted from its lower left corner.
        An object is found by its name or by the end of its path. The exit code is 0 only when no error was logged and the child never got stuck.
        """;
}
