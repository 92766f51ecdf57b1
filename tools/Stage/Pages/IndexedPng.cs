using System.Buffers.Binary;
using System.IO.Compression;

namespace Stage.Pages;

/// <summary>Writes pictures of few colours as a list of colours and a byte for each pixel: a third of the usual size.</summary>
static class IndexedPng
{
    /// <summary>Rows start at the bottom, as in textures. There may be 256 colours.</summary>
    public static byte[] Encode(int width, int height, uint[] pixels)
    {
        var colors = pixels.Distinct().ToList();
        var places = colors.Index().ToDictionary(c => c.Item, c => (byte)c.Index);
        using var file = new MemoryStream();
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        var header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), height);
        (header[8], header[9]) = (8, 3);
        Part("IHDR", header);
        Part("PLTE", [.. colors.SelectMany(c => new[] { (byte)c, (byte)(c >> 8), (byte)(c >> 16) })]);
        Part("tRNS", [.. colors.Select(c => (byte)(c >> 24))]);
        using (var packed = new MemoryStream())
        {
            using (var rows = new ZLibStream(packed, CompressionLevel.SmallestSize, leaveOpen: true))
                for (var y = height - 1; y >= 0; y--)
                {
                    rows.WriteByte(0);
                    rows.Write(Array.ConvertAll(pixels[(y * width)..((y + 1) * width)], c => places[c]));
                }
            Part("IDAT", packed.ToArray());
        }
        Part("IEND", []);
        return file.ToArray();

        void Part(string name, byte[] data)
        {
            var named = (byte[])[.. name.Select(c => (byte)c), .. data];
            Number((uint)data.Length);
            file.Write(named);
            Number(Check(named));
        }

        void Number(uint number)
        {
            Span<byte> bytes = stackalloc byte[4];
            BinaryPrimitives.WriteUInt32BigEndian(bytes, number);
            file.Write(bytes);
        }
    }

    /// <summary>The check sum that the format wants for each part.</summary>
    static uint Check(byte[] data)
    {
        var sum = uint.MaxValue;
        foreach (var one in data)
        {
            sum ^= one;
            for (var i = 0; i < 8; i++) sum = (sum & 1) != 0 ? sum >> 1 ^ 0xEDB88320 : sum >> 1;
        }
        return ~sum;
    }
}
