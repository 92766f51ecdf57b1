form Shape
  sentence in
  sentence out
  real throat
  real pitch
  real range
  real slow
endform
Read from file: in$
Change gender: 75, 500, throat, pitch, range, slow
Scale peak: 0.7
Save as WAV file: out$
