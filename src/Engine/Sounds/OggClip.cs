using System.Buffers.Binary;
using NVorbis;

namespace Engine.Sounds;

/// <summary>
/// A compressed clip. Length and rate are read at once, the samples piece by piece when they are needed: opening a decoder takes longer than
/// reading the file, and a minute of decoded music takes 11 MB.
/// </summary>
sealed class OggClip
{
    /// <summary>In frames; about a third of a second.</summary>
    public const int PieceLength = 1 << 14;

    readonly byte[] file;
    VorbisReader? reader;
    int heard;               // frames decoded since the beginning; the reader's own count is wrong near the end of some files
    int next;                // the piece that can be decoded without a jump
    short[] last = [];       // the last frame that was read: it ends one piece and also begins the next

    public int Channels { get; }
    public int Rate { get; }
    public int Frames { get; }

    public OggClip(byte[] file)
    {
        this.file = file;
        ReadOnlySpan<byte> all = file;
        // The first page holds the number of channels and the rate, the last page the number of frames.
        var (head, tail) = (all.IndexOf("\u0001vorbis"u8), all.LastIndexOf("OggS"u8));
        if (head < 0 || head + 16 > file.Length || tail < 0 || tail + 14 > file.Length) throw new InvalidDataException("it is no Ogg Vorbis file");
        (Channels, Rate) = (file[head + 11], BinaryPrimitives.ReadInt32LittleEndian(all[(head + 12)..]));
        Frames = (int)Math.Clamp(BinaryPrimitives.ReadInt64LittleEndian(all[(tail + 6)..]), 0, int.MaxValue / Math.Max(1, Channels));
        if (Channels == 0 || Rate <= 0) throw new InvalidDataException("it has no channels");
    }

    /// <summary>All frames of a piece, and the first one of the next, because the mixer needs values between the two.</summary>
    public short[] Decode(int piece)
    {
        var samples = new short[(Math.Min(PieceLength, Frames - piece * PieceLength) + 1) * Channels];
        var at = 0;
        if (piece > 0 && piece == next) at = Channels;
        else Reach(piece * PieceLength);
        last.AsSpan(0, at).CopyTo(samples);

        Span<float> some = stackalloc float[1024];
        while (at < samples.Length && Read(some, samples.Length - at) is > 0 and var got)
            foreach (var value in some[..got]) samples[at++] = (short)(Math.Clamp(value, -1, 1) * short.MaxValue);
        // There is no frame after the very last one, so that one is repeated.
        if (at == samples.Length - Channels && at > 0) samples.AsSpan(at - Channels, Channels).CopyTo(samples.AsSpan(at));

        (next, last) = (piece + 1, samples[^Channels..]);
        return samples;
    }

    int Read(Span<float> some, int most)
    {
        var got = reader!.ReadSamples(some[..Math.Min(some.Length / Channels * Channels, most)]);
        heard += got / Channels;
        return got;
    }

    /// <summary>
    /// Gets to a frame by decoding everything before it, from the beginning if necessary. The decoder's own jumps miss the frame in some files, and near the end
    /// of others they never finish.
    /// </summary>
    void Reach(int frame)
    {
        if (reader is null || heard > frame)
        {
            Rest();
            reader = new VorbisReader(new MemoryStream(file));
        }
        Span<float> some = stackalloc float[1024];
        for (var left = (frame - heard) * Channels; left > 0 && Read(some, left) is > 0 and var got;) left -= got;
    }

    /// <summary>Frees the decoder, which needs much more memory than the clip.</summary>
    public void Rest()
    {
        reader?.Dispose();
        (reader, next, heard) = (null, 0, 0);
    }
}
