namespace Game.Flow.Server;

/// <summary>Fetches one file; its constructor sends the request. Neither callback comes before the next frame.</summary>
public sealed class DownloadRequest
{
    const float Between = 0.2f;

    readonly Routine? routine;
    readonly WebCall? request;

    public DownloadRequest(string absUrl, int timeout, Action<byte[]> onComplete, Action<string> onFail)
    {
        var service = ServiceLocator.Resolve<ServerService>();
        // A file on this very machine needs no network either.
        if (service?.HasInternet() == true || WebAddress.IsLoopback(absUrl) && !CommonSettings.Instance.ForceOffline.Value) request = new(absUrl, timeout);
        else Log.Error("ServerRequest: no internet");
        routine = ServiceLocator.Resolve<CoroutineService>()?.StartRoutine(Send());

        IEnumerator<Wait> Send()
        {
            yield return Wait.Frame;
            if (request is null)
            {
                onFail("no internet");
                yield break;
            }
            var sendTime = Clock.RealNow;
            while (!request.Done) yield return Wait.RealSeconds(Between);
            var error = service?.ServerStubError() == true ? "simulalated error on client" : request.Error ?? (request.Bytes.Length == 0 ? "the answer is empty" : null);
            Log.Info($"Request time : {DefaultConverter.ToString((float)(Clock.RealNow - sendTime))}");
            if (error is null)
            {
                Log.Info($"Request response, data length : {request.Bytes.Length}");
                onComplete(request.Bytes);
                yield break;
            }
            Log.Error($"Request [{Secrets.Mask(absUrl)}] error : {error}");
            onFail(error);
        }
    }

    public float progress => request?.Progress ?? 0;

    public void StopRequest()
    {
        routine?.Stop();
        request?.Stop();
    }
}
