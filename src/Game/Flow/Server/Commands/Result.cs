namespace Game.Flow.Server.Commands;

/// <summary>A module's result as the text that the server stores: the module's own record with what every block tells.</summary>
static class Result
{
    /// <param name="whole">Also how the block was left.</param>
    public static string Write(ExitData exitData, bool whole)
    {
        var text = Json.Write(exitData.data);
        if (Json.Parse(text) is not Dictionary<string, object?> record)
        {
            // A bare number or word has no place for more.
            if (!whole) return text;
            record = new() { ["data"] = exitData.data };
        }
        record["common"] = exitData.common;
        if (whole) (record["exitByBackButton"], record["success"]) = (exitData.exitByBackButton, exitData.success);
        return Json.Write(record);
    }
}
