namespace Game.Video;

/// <summary>A film in the row: its picture and how long it is.</summary>
public sealed class VideoPreviewCellView : Component, IClick, IPress
{
    public Label? durationText { get; set; }
    public Image image { get; set; } = null!;
    /// <summary>Shown while a finger is on it.</summary>
    public SceneObject? frameSelected { get; set; }
    /// <summary>Until there is a picture.</summary>
    public Picture? placeHolderSprite { get; set; }
    public VideoClipModel videoClipModel { get; private set; } = new();
    public int Index { get; private set; }
    public bool textureApplied { get; private set; }
    public Action<VideoPreviewCellView>? OnPreviewCellClicked { get; set; }

    public void SetData(VideoClipModel clip, int index)
    {
        (videoClipModel, Index, textureApplied) = (clip, index, false);
        RefreshCellView();
    }

    public void RefreshCellView()
    {
        // Not every list tells how long its films are.
        durationText?.Text = videoClipModel.duration > 0 ? StringFormats.StringForTime(videoClipModel.duration) : "";
        if (videoClipModel.Loaded) ApplyTexture();
        else image.Picture = placeHolderSprite;
    }

    public void SelectFrame(bool enable) { }

    public override void OnFrame()
    {
        if (!textureApplied && videoClipModel.Loaded) ApplyTexture();
    }

    void ApplyTexture()
    {
        Log.Info($"ApplyTexture {videoClipModel.id}");
        (textureApplied, image.Picture) = (true, videoClipModel.previewTexture);
    }

    void IClick.OnClicked(Touch touch)
    {
        Log.Info($"OnPointerClick {Index} {Index}");
        OnPreviewCellClicked?.Invoke(this);
    }

    void IPress.OnPress(Touch touch) => frameSelected?.Active = true;
    void IPress.OnRelease(Touch touch) => frameSelected?.Active = false;
}
